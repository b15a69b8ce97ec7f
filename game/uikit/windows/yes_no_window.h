#pragma once
// The question with two buttons.

#include <string_view>

#include "engine/ui/button.h"
#include "game/uikit/windows/window_with_box.h"

namespace game {

// "Yes" or "No".
class YesNoWindow : public WindowWithBox {
 public:
  static void Describe(Description& d);
  static YesNoWindow& Open(std::string_view text);
  // Opens a system window, which a tutorial doesn't affect.
  static YesNoWindow& OpenAboveTutorial(std::string_view text);
  // Opens a window in a screen's own style, from its own layout. The café's camera doesn't move.
  static YesNoWindow& Create(std::string_view path, std::string_view text);

  // Shows a text instead of the title's picture.
  YesNoWindow& SetTitle(std::string_view title_text);
  // Shows the title of an error message.
  YesNoWindow& SetError();
  // Texts in place of the buttons' pictures; an empty one keeps the picture.
  YesNoWindow& SetTextYesNo(std::string_view yes_text, std::string_view no_text);
  void SetYesSprite(std::string_view sprite_name);
  void SetNoSprite(std::string_view sprite_name);
  // The phone's back key no longer answers No.
  void RemoveAndroidBackKeyLink();
  void ShowGrayBackground();

  void OnYes() { Answer(true); }
  void OnNo() { Answer(false); }

 protected:
  Ref<Label> LabelNo_, LabelCheckMessage_;
  Ref<Sprite> SpriteNo_;

 private:
  Ref<Label> LabelTitle_;
  Ref<Button> NoButton_, NoLinkNoButton_;
  Ref<Object> BackgroundGray_;
};

}  // namespace game
