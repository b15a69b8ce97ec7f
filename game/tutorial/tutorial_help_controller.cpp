/*
 * Leads through the sheets given to Show. The buttons change page_, and SetView derives what is
 * visible from it: the sheet, the left button, the place of the right one and the image for going
 * on or closing.
 */
#include "game/tutorial/tutorial_help_controller.h"

namespace game {

COMPONENT(TutorialHelpController)

void TutorialHelpController::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&TutorialHelpController::ButtonLeft_, &TutorialHelpController::ButtonRight_,
           &TutorialHelpController::ObjectImageNext_, &TutorialHelpController::ObjectImageClose_,
           &TutorialHelpController::Targets_>();
  d.Handlers<&TutorialHelpController::OnClickNext, &TutorialHelpController::OnClickPrevious>();
}

void TutorialHelpController::Show(std::vector<int> pages) {
  pages_ = std::move(pages);
  // The button's original position, saved before the first SetView replaces its x with 0.
  right_ = ButtonRight_->position();
  SetView(0);
}

void TutorialHelpController::SetView(size_t page) {
  page_ = page;
  for (size_t i = 0; i < Targets_.size(); ++i) Targets_[i]->SetActive(static_cast<int>(i) == pages_[page]);
  const bool is_first = page == 0, is_last = page + 1 == pages_.size();
  ButtonLeft_->SetActive(!is_first);
  ButtonRight_->SetPosition({is_first ? 0 : right_.x, right_.y, right_.z});
  ObjectImageNext_->SetActive(!is_last);
  ObjectImageClose_->SetActive(is_last);
}

void TutorialHelpController::OnClickNext() {
  if (page_ + 1 == pages_.size()) return Answer(true);
  SetView(page_ + 1);
}

void TutorialHelpController::OnClickPrevious() {
  // page_ is unsigned, so going back from 0 would wrap to a huge index.
  if (page_ > 0) SetView(page_ - 1);
}

}  // namespace game
