#pragma once
// The help that tutorials show, sheet by sheet.

#include <vector>

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

//   co_await Ask<TutorialHelpController>(std::vector{5, 6});   // until the last sheet has been read
// Sheets: 0 to 4 the puzzle, 5 and 6 furniture, 7 a day in the café, 8 missions.
class TutorialHelpController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "tutorial/TutorialHelp";
  static void Describe(Description& d);
  void Show(std::vector<int> pages);

  void OnClickNext();
  void OnClickPrevious();

 private:
  void SetView(size_t page);

  Ref<Object> ButtonLeft_, ButtonRight_, ObjectImageNext_, ObjectImageClose_;
  std::vector<Ref<Object>> Targets_;
  std::vector<int> pages_;
  size_t page_ = 0;
  Vec3 right_;  // where the right button stands beside the left one
};

}  // namespace game
