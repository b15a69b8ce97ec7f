/*
 * Opens the question with two buttons and lets the caller change its title, buttons and
 * background. Open() and OpenAboveTutorial() both end in Create(), which starts the pop-in at
 * once, so the setters work on a window that is already there.
 */
#include "game/uikit/dialogs/ui_dialog_yes_no.h"

namespace game {

void UIDialogYesNo::Describe(Description& d) {
  UIDialogWithBox::Describe(d);
  d.Fields<&UIDialogYesNo::LabelTitle_, &UIDialogYesNo::LabelNo_, &UIDialogYesNo::LabelCheckMessage_,
           &UIDialogYesNo::SpriteNo_, &UIDialogYesNo::NoButton_, &UIDialogYesNo::NoLinkNoButton_,
           &UIDialogYesNo::BackgroundGray_>();
  d.Handlers<&UIDialogYesNo::OnClickYes, &UIDialogYesNo::OnClickNo>();
}
COMPONENT(UIDialogYesNo)

UIDialogYesNo& UIDialogYesNo::Open(std::string_view text) {
  return Create("uikit/DialogYesNo", text);
}

UIDialogYesNo& UIDialogYesNo::OpenAboveTutorial(std::string_view text) {
  UIDialogYesNo& dialog = Open(text);
  dialog.StandAboveTutorial();
  return dialog;
}

UIDialogYesNo& UIDialogYesNo::Create(std::string_view path, std::string_view text) {
  return OpenLayout<UIDialogYesNo>(path, text);
}

UIDialogYesNo& UIDialogYesNo::SetTitle(std::string_view title_text) {
  LabelTitle_->SetText(title_text);
  LabelTitle_->object().SetActive(true);
  // The picture stays hidden from here on: a later SetError() changes it but doesn't bring it
  // back.
  SpriteTitle_->object().SetActive(false);
  return *this;
}

UIDialogYesNo& UIDialogYesNo::SetError() {
  SetTitleSprite("Text_Error");
  return *this;
}

UIDialogYesNo& UIDialogYesNo::SetTextYesNo(std::string_view yes_text, std::string_view no_text) {
  // With "Buy" and an empty text, Yes shows the word and No its picture.
  SetButtonText(*LabelYes_, *SpriteYes_, yes_text);
  SetButtonText(*LabelNo_, *SpriteNo_, no_text);
  return *this;
}

void UIDialogYesNo::SetYesSprite(std::string_view sprite_name) {
  SpriteYes_->SetPicture(sprite_name);
  SpriteYes_->UseNaturalSize();
}

void UIDialogYesNo::SetNoSprite(std::string_view sprite_name) {
  SpriteNo_->SetPicture(sprite_name);
  SpriteNo_->UseNaturalSize();
}

void UIDialogYesNo::RemoveAndroidBackKeyLink() {
  // There are two No buttons. The back key presses visible buttons only, so the one it is linked
  // to is hidden and the other takes its place for the finger.
  NoLinkNoButton_->object().SetActive(true);
  NoButton_->object().SetActive(false);
}

void UIDialogYesNo::ShowGrayBackground() {
  BackgroundGray_->SetActive(true);
}

}  // namespace game
