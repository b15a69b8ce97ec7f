#pragma once
// The question whether to read a new story now.

#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

//   if (co_await Ask<UIDialogReadStory>(theme, title, text)) …
class UIDialogReadStory : public Question<bool, UIDialogView> {
 public:
  static constexpr std::string_view kLayout = "story/DialogReadStory";
  static void Describe(Description& d);
  void Show(const std::string& main_title, const std::string& story_title, const std::string& text);

  void OnClickSkip() { Answer(false); }
  void OnClickRead() { Answer(true); }

 private:
  Ref<Label> LabelMainTitle_, LabelStoryTitle_, LabelDetail_;
};

}  // namespace game
