#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

void UIDialogYes::Describe(Description& d) {
  UIDialogWithBox::Describe(d);
  d.Fields<&UIDialogYes::ObjectButtonClose_>();
  d.Handlers<&UIDialogYes::OnClickYes, &UIDialogYes::OnClickClose>();
}
COMPONENT(UIDialogYes)

UIDialogYes& UIDialogYes::Open(std::string_view text) {
  UIDialogYes& dialog = OpenLayout<UIDialogYes>("uikit/DialogYes", text);
  dialog.StandAboveTutorial();
  return dialog.SetCheckBox(false, false);
}

UIDialogYes& UIDialogYes::Create(std::string_view path, std::string_view text) {
  return OpenLayout<UIDialogYes>(path, text);
}

UIDialogYes& UIDialogYes::SetButtonClose(bool on, std::function<void()> did_close) {
  on_close_ = on ? std::move(did_close) : nullptr;
  ObjectButtonClose_->SetActive(on);
  return *this;
}

UIDialogYes& UIDialogYes::SetCheckBox(bool on, bool check) {
  ShowCheckBox(on, check);
  return *this;
}

void UIDialogYes::SetYesSprite(std::string_view sprite_name) {
  SpriteYes_->SetPicture(sprite_name);
  SpriteYes_->UseNaturalSize();
}

UIDialogYes& UIDialogYes::SetError() {
  SetTitleSprite("Text_Error");
  SetYesSprite("Text_Confirmation");
  return *this;
}

void UIDialogYes::OnClickYes() {
  if (!on_yes) return Close(nullptr);
  const std::function<void()> handler = on_yes;  // it may end this dialog
  handler();
}

void UIDialogYes::OnClickClose() {
  if (on_close_) std::exchange(on_close_, nullptr)();
  Close(nullptr);
}

}  // namespace game
