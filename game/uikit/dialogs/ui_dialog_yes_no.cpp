#include "game/uikit/dialogs/ui_dialog_yes_no.h"

namespace game {

void UIDialog_YesNo::Describe(Description& d) {
  UIDialogWithBox::Describe(d);
  d.Fields<&UIDialog_YesNo::LblTitle_, &UIDialog_YesNo::LblNo_, &UIDialog_YesNo::LblCheckMessage_,
           &UIDialog_YesNo::SpNo_, &UIDialog_YesNo::NoButton_, &UIDialog_YesNo::NoLinkNoButton_,
           &UIDialog_YesNo::BgGray_>();
  d.Handlers<&UIDialog_YesNo::OnClickYes, &UIDialog_YesNo::OnClickNo>();
}
COMPONENT(UIDialog_YesNo)

UIDialog_YesNo& UIDialog_YesNo::Open(std::string_view text, bool withTutorialMaskCancel) {
  UIDialog_YesNo& dialog = OpenLayout<UIDialog_YesNo>("Common/Dialog_YesNo", text);
  if (withTutorialMaskCancel) dialog.StandAboveTutorial();
  return dialog;
}

UIDialog_YesNo& UIDialog_YesNo::Create(std::string_view path, std::string_view text) {
  return OpenLayout<UIDialog_YesNo>(path, text);
}

UIDialog_YesNo& UIDialog_YesNo::SetCheckBox(bool on, bool check) {
  ShowCheckBox(on, check);
  return *this;
}

UIDialog_YesNo& UIDialog_YesNo::SetTitle(std::string_view titleText) {
  LblTitle_->SetText(titleText);
  LblTitle_->object().SetActive(true);
  SpTitle_->object().SetActive(false);
  return *this;
}

UIDialog_YesNo& UIDialog_YesNo::SetError() {
  SetTitleSprite("Text_Error");
  return *this;
}

UIDialog_YesNo& UIDialog_YesNo::SetTextYesNo(std::string_view yesText, std::string_view noText) {
  SetButtonText(*LblYes_, *SpYes_, yesText);
  SetButtonText(*LblNo_, *SpNo_, noText);
  return *this;
}

void UIDialog_YesNo::SetYesSprite(std::string_view spriteName) {
  SpYes_->SetPicture(spriteName);
  SpYes_->UseNaturalSize();
}

void UIDialog_YesNo::SetNoSprite(std::string_view spriteName) {
  SpNo_->SetPicture(spriteName);
  SpNo_->UseNaturalSize();
}

void UIDialog_YesNo::RemoveAndroiBackkeyLink() {
  NoLinkNoButton_->object().SetActive(true);
  NoButton_->object().SetActive(false);
}

void UIDialog_YesNo::ShowGrayBg() {
  BgGray_->SetActive(true);
}

void UIDialog_YesNo::OnClickYes() {
  if (const std::function<void()> handler = OnYes) handler();
}

void UIDialog_YesNo::OnClickNo() {
  if (const std::function<void()> handler = OnNo) handler();
}

}  // namespace game
