/*
 * Shows the sheets of one topic in a window that closes itself after the last. Show picks the
 * topic's list, the two handlers move page_, and TurnTo sets the sheets and buttons to match it.
 */
#include <vector>

#include "game/tutorial/screens.h"

namespace game {

class TutorialHelpWindow : public WindowFor<ShowTutorialHelp> {
 public:
  void Show(ShowTutorialHelp what) override {
    // The topic's number is the index: Furniture is 1 and takes Sheets_[1], so the lists must keep
    // the order of Topic.
    sheets_ = Sheets_[static_cast<size_t>(what.topic)];
    // Must come before TurnTo(0), which overwrites the position.
    right_ = ButtonRight_->position();
    TurnTo(0);
  }

  HANDLER(OnNext) {
    if (page_ + 1 < sheets_.size()) {
      TurnTo(page_ + 1);
    } else {
      Close();
    }
  }
  HANDLER(OnPrevious) {
    if (page_ > 0) TurnTo(page_ - 1);
  }

 private:
  void TurnTo(size_t page);

  FIELDS(Ref<Object>, ButtonLeft_, ButtonRight_, ObjectImageNext_, ObjectImageClose_);
  FIELDS(std::vector<std::vector<Ref<Object>>>, Sheets_);  // by Topic
  std::vector<Ref<Object>> sheets_;                        // of this one
  size_t page_ = 0;
  Vec3 right_;  // position of the right button beside the left one
};
COMPONENT(TutorialHelpWindow)

void TutorialHelpWindow::TurnTo(size_t page) {
  page_ = page;
  // Goes through the other topics as well, so a sheet left active there is switched off.
  for (const auto& topic : Sheets_)
    for (const Ref<Object>& sheet : topic) sheet->SetActive(sheet == sheets_[page]);
  const bool is_first = page == 0, is_last = page + 1 == sheets_.size();
  ButtonLeft_->SetActive(!is_first);
  ButtonRight_->SetPosition({is_first ? 0 : right_.x, right_.y, right_.z});
  ObjectImageNext_->SetActive(!is_last);
  ObjectImageClose_->SetActive(is_last);
}

}  // namespace game
