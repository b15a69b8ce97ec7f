#pragma once
// The message with one button.

#include "game/uikit/dialogs/ui_dialog_with_box.h"

namespace game {

// "OK", which answers yes. The cross, if there is one, answers no.
class UIDialogYes : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  // Opens a system window, which a tutorial doesn't affect.
  static UIDialogYes& Open(std::string_view text);
  // Opens a dialog in a screen's own style, from its own layout. The café's camera doesn't move.
  static UIDialogYes& Create(std::string_view path, std::string_view text);

  // Adds a cross to close it without OK.
  UIDialogYes& OfferCross();
  void SetYesSprite(std::string_view sprite_name);
  // Shows the title and the button of an error message.
  UIDialogYes& SetError();

  void OnClickYes() { Answer(true); }
  void OnClickClose() { Answer(false); }

 private:
  Ref<Object> ObjectButtonClose_;
};

}  // namespace game
