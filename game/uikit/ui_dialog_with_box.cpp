#include "game/uikit/ui_dialog_with_box.h"

namespace game {

void UIDialogWithBox::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Field("ObjCheckBox", &UIDialogWithBox::ObjCheckBox_);
  d.Field("ObjCheckBoxBase", &UIDialogWithBox::ObjCheckBoxBase_);
  d.Field("LblYes", &UIDialogWithBox::LblYes_);
  d.Field("SpYes", &UIDialogWithBox::SpYes_);
  d.Handler("OnCheck", &UIDialogWithBox::OnCheck);
}

void UIDialogWithBox::OnCheck() {
  ObjCheckBox_->SetActive(!ObjCheckBox_->IsActiveItself());
}

void UIDialogWithBox::ShowCheckBox(bool on, bool check) {
  ObjCheckBox_->SetActive(check);
  ObjCheckBoxBase_->SetActive(on);
}

void UIDialogWithBox::SetButtonText(Label& label, Sprite& picture, std::string_view text) {
  label.object().SetActive(!text.empty());
  picture.object().SetActive(text.empty());
  label.SetText(text);
}

}  // namespace game
