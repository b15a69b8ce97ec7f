#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

void UIDialog_Yes::Describe(Description& d) {
  UIDialogWithBox::Describe(d);
  d.Fields<&UIDialog_Yes::ObjButtonClose_>();
  d.Handlers<&UIDialog_Yes::OnClickYes, &UIDialog_Yes::OnClickClose>();
}
COMPONENT(UIDialog_Yes)

UIDialog_Yes& UIDialog_Yes::Open(std::string_view text) {
  UIDialog_Yes& dialog = OpenLayout<UIDialog_Yes>("Common/Dialog_Yes", text);
  dialog.StandAboveTutorial();
  return dialog.SetCheckBox(false, false);
}

UIDialog_Yes& UIDialog_Yes::Create(std::string_view path, std::string_view text) {
  return OpenLayout<UIDialog_Yes>(path, text);
}

UIDialog_Yes& UIDialog_Yes::SetButtonClose(bool on, std::function<void()> didClose) {
  onClose_ = on ? std::move(didClose) : nullptr;
  ObjButtonClose_->SetActive(on);
  return *this;
}

UIDialog_Yes& UIDialog_Yes::SetCheckBox(bool on, bool check) {
  ShowCheckBox(on, check);
  return *this;
}

void UIDialog_Yes::SetYesSprite(std::string_view spriteName) {
  SpYes_->SetPicture(spriteName);
  SpYes_->UseNaturalSize();
}

UIDialog_Yes& UIDialog_Yes::SetError() {
  SetTitleSprite("Text_Error");
  SetYesSprite("Text_Confirmation");
  return *this;
}

void UIDialog_Yes::OnClickYes() {
  if (!OnYes) return Close(nullptr);
  const std::function<void()> handler = OnYes;  // it may end this dialog
  handler();
}

void UIDialog_Yes::OnClickClose() {
  if (onClose_) std::exchange(onClose_, nullptr)();
  Close(nullptr);
}

}  // namespace game
