#pragma once
// The message with one button.

#include "game/uikit/dialogs/ui_dialog_with_box.h"

namespace game {

// "OK". Answers yes; or no, if the player takes the cross.
class UIDialogYes : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  // A window of the system, with which a tutorial doesn't interfere.
  static UIDialogYes& Open(std::string_view text);
  // In a screen's own style, from a layout of its own. The café's camera stays as it is.
  static UIDialogYes& Create(std::string_view path, std::string_view text);

  // Another way out beside OK.
  UIDialogYes& OfferCross();
  void SetYesSprite(std::string_view sprite_name);
  // The title says that something went wrong, and the player takes note of it.
  UIDialogYes& SetError();

  void OnClickYes() { Answer(true); }
  void OnClickClose() { Answer(false); }

 private:
  Ref<Object> ObjectButtonClose_;
};

}  // namespace game
