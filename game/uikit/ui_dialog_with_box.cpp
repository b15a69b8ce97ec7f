/*
 * Extends the dialog with a check box and with buttons that show either a text or a picture. The
 * choice is stored nowhere but in whether ObjCheckBox_ is active.
 */
#include "game/uikit/ui_dialog_with_box.h"

namespace game {

void UIDialogWithBox::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialogWithBox::ObjCheckBox_, &UIDialogWithBox::ObjCheckBoxBase_, &UIDialogWithBox::LblYes_,
           &UIDialogWithBox::SpYes_>();
  d.Handlers<&UIDialogWithBox::OnCheck>();
}

void UIDialogWithBox::OnCheck() {
  ObjCheckBox_->SetActive(!ObjCheckBox_->IsActiveItself());
}

void UIDialogWithBox::ShowCheckBox(bool on, bool check) {
  ObjCheckBox_->SetActive(check);
  ObjCheckBoxBase_->SetActive(on);
}

// An empty text brings up the picture instead, so the two never show together.
void UIDialogWithBox::SetButtonText(Label& label, Sprite& picture, std::string_view text) {
  label.object().SetActive(!text.empty());
  picture.object().SetActive(text.empty());
  label.SetText(text);
}

}  // namespace game
