#pragma once
// The question with two buttons.

#include "engine/ui/button.h"
#include "game/uikit/dialogs/ui_dialog_with_box.h"

namespace game {

// "Yes" or "No".
class UIDialogYesNo : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  static UIDialogYesNo& Open(std::string_view text);
  // Opens a system window, which a tutorial doesn't affect.
  static UIDialogYesNo& OpenAboveTutorial(std::string_view text);
  // Opens a dialog in a screen's own style, from its own layout. The café's camera doesn't move.
  static UIDialogYesNo& Create(std::string_view path, std::string_view text);

  // Shows a text instead of the title's picture.
  UIDialogYesNo& SetTitle(std::string_view title_text);
  // Shows the title of an error message.
  UIDialogYesNo& SetError();
  // Texts in place of the buttons' pictures; an empty one keeps the picture.
  UIDialogYesNo& SetTextYesNo(std::string_view yes_text, std::string_view no_text);
  void SetYesSprite(std::string_view sprite_name);
  void SetNoSprite(std::string_view sprite_name);
  // The phone's back key no longer answers No.
  void RemoveAndroidBackKeyLink();
  void ShowGrayBackground();

  void OnClickYes() { Answer(true); }
  void OnClickNo() { Answer(false); }

 protected:
  Ref<Label> LabelNo_, LabelCheckMessage_;
  Ref<Sprite> SpriteNo_;

 private:
  Ref<Label> LabelTitle_;
  Ref<Button> NoButton_, NoLinkNoButton_;
  Ref<Object> BackgroundGray_;
};

}  // namespace game
