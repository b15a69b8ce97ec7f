#pragma once
// The message with one button.

#include "game/uikit/dialogs/ui_dialog_with_box.h"

namespace game {

// "OK". The Yes button runs OnYes, whose handler then closes the dialog; without a handler it closes itself.
class UIDialog_Yes : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  static UIDialog_Yes& Open(std::string_view text);
  // The same in a screen's own style, from a layout of its own. The café's camera stays as it is.
  static UIDialog_Yes& Create(std::string_view path, std::string_view text);

  // Shows the cross, which runs `didClose` and closes, or hides it.
  UIDialog_Yes& SetButtonClose(bool on, std::function<void()> didClose);
  UIDialog_Yes& SetCheckBox(bool on, bool check);
  void SetYesSprite(std::string_view spriteName);
  // The title says that something went wrong, and the player takes note of it.
  UIDialog_Yes& SetError();

  std::function<void()> OnYes;

  void OnClickYes();
  void OnClickClose();

 protected:
  std::function<void()> onClose_;

 private:
  Ref<Object> ObjButtonClose_;
};

}  // namespace game
