/*
 * Shows a list of pages one at a time, where pages_ holds indices into Targets_ and page_ is the
 * place in that list. Next on the last page answers true.
 */
#include "game/tutorial/tutorial_help.h"

namespace game {

COMPONENT(TutorialHelp)

void TutorialHelp::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&TutorialHelp::ButtonLeft_, &TutorialHelp::ButtonRight_, &TutorialHelp::GoImageNext_,
           &TutorialHelp::GoImageClose_, &TutorialHelp::Targets_>();
  d.Handlers<&TutorialHelp::OnClickNext, &TutorialHelp::OnClickPrevious>();
}

void TutorialHelp::Show(std::vector<int> pages) {
  pages_ = std::move(pages);
  // Read before SetView(0), which moves the button to x = 0.
  right_ = ButtonRight_->position();
  SetView(0);
}

void TutorialHelp::SetView(size_t page) {
  page_ = page;
  // With pages {5, 6}, page 0 shows Targets_[5] and hides the rest.
  for (size_t i = 0; i < Targets_.size(); ++i) Targets_[i]->SetActive(static_cast<int>(i) == pages_[page]);
  const bool is_first = page == 0, is_last = page + 1 == pages_.size();
  ButtonLeft_->SetActive(!is_first);
  // Without a left button beside it, the right one stands at x = 0.
  ButtonRight_->SetPosition({is_first ? 0 : right_.x, right_.y, right_.z});
  GoImageNext_->SetActive(!is_last);
  GoImageClose_->SetActive(is_last);
}

void TutorialHelp::OnClickNext() {
  if (page_ + 1 == pages_.size()) return Answer(true);
  SetView(page_ + 1);
}

void TutorialHelp::OnClickPrevious() {
  if (page_ > 0) SetView(page_ - 1);
}

}  // namespace game
