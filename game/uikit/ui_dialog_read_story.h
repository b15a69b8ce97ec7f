#pragma once
// The question whether to read a new story now.

#include "game/uikit/ui_dialog.h"

namespace game {

// It never closes itself.
class UIDialog_ReadStory : public UIDialog {
 public:
  static void Describe(Description& d);
  static UIDialog_ReadStory& Open(std::string_view mainTitle, std::string_view storyTitle,
                                  std::string_view text);

  std::function<void()> OnSkip, OnRead;

  void OnClickSkip();
  void OnClickRead();

 private:
  Ref<Label> LabelMainTitle_, LabelStoryTitle_, LabelDetail_;
};

}  // namespace game
