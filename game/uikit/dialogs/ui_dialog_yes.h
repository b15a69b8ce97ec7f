#pragma once
// The message with one button.

#include "game/uikit/dialogs/ui_dialog_with_box.h"

namespace game {

// "OK". The Yes button runs on_yes, whose handler then closes the dialog; without a handler it closes itself.
class UIDialogYes : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  static UIDialogYes& Open(std::string_view text);
  // The same in a screen's own style, from a layout of its own. The café's camera stays as it is.
  static UIDialogYes& Create(std::string_view path, std::string_view text);

  // Shows the cross, which runs `did_close` and closes, or hides it.
  UIDialogYes& SetButtonClose(bool on, std::function<void()> did_close);
  UIDialogYes& SetCheckBox(bool on, bool check);
  void SetYesSprite(std::string_view sprite_name);
  // The title says that something went wrong, and the player takes note of it.
  UIDialogYes& SetError();

  std::function<void()> on_yes;

  void OnClickYes();
  void OnClickClose();

 protected:
  std::function<void()> on_close_;

 private:
  Ref<Object> ObjectButtonClose_;
};

}  // namespace game
