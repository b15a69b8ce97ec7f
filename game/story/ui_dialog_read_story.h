#pragma once
// The question whether to read a new story now.

#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

//   if (co_await Ask<UIDialog_ReadStory>(theme, title, text)) …
class UIDialog_ReadStory : public Question<bool, UIDialogView> {
 public:
  static constexpr std::string_view kLayout = "Common/Dialog_ReadStory";
  static void Describe(Description& d);
  void Show(const std::string& mainTitle, const std::string& storyTitle, const std::string& text);

  void OnClickSkip() { Answer(false); }
  void OnClickRead() { Answer(true); }

 private:
  Ref<Label> LabelMainTitle_, LabelStoryTitle_, LabelDetail_;
};

}  // namespace game
