#pragma once
// The question with two buttons.

#include "engine/ui/button.h"
#include "game/uikit/dialogs/ui_dialog_with_box.h"

namespace game {

// "Yes" or "No". It never closes itself: whoever answers closes it and goes on.
class UIDialog_YesNo : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  // `withTutorialMaskCancel` hides the tutorial's message while the question stands.
  static UIDialog_YesNo& Open(std::string_view text, bool withTutorialMaskCancel);
  // The same in a screen's own style, from a layout of its own. The café's camera stays as it is.
  static UIDialog_YesNo& Create(std::string_view path, std::string_view text);

  UIDialog_YesNo& SetCheckBox(bool on, bool check);
  // A written title in place of the title picture.
  UIDialog_YesNo& SetTitle(std::string_view titleText);
  // The title says that something went wrong.
  UIDialog_YesNo& SetError();
  // Texts in place of the buttons' pictures; an empty one keeps the picture.
  UIDialog_YesNo& SetTextYesNo(std::string_view yesText, std::string_view noText);
  void SetYesSprite(std::string_view spriteName);
  void SetNoSprite(std::string_view spriteName);
  // The phone's back key no longer answers No.
  void RemoveAndroiBackkeyLink();
  void ShowGrayBg();

  std::function<void()> OnYes, OnNo;

  void OnClickYes();
  void OnClickNo();

 protected:
  Ref<Label> LblNo_, LblCheckMessage_;
  Ref<Sprite> SpNo_;

 private:
  Ref<Label> LblTitle_;
  Ref<Button> NoButton_, NoLinkNoButton_;
  Ref<Object> BgGray_;
};

}  // namespace game
