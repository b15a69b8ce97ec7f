/*
 * Opens the question with two buttons and lets the caller adapt it afterwards. Each way of opening
 * ends in OpenLayout, so the window already has its message when the setters run. Those that
 * return the window can be chained. A tap reaches Answer in the base class through OnYes or OnNo.
 */
#include "game/uikit/windows/yes_no_window.h"

namespace game {

void YesNoWindow::Describe(Description& d) {
  WindowWithBox::Describe(d);
  d.Fields<&YesNoWindow::LabelTitle_, &YesNoWindow::LabelNo_, &YesNoWindow::LabelCheckMessage_,
           &YesNoWindow::SpriteNo_, &YesNoWindow::NoButton_, &YesNoWindow::NoLinkNoButton_,
           &YesNoWindow::BackgroundGray_>();
  d.Handlers<&YesNoWindow::OnYes, &YesNoWindow::OnNo>();
}
COMPONENT(YesNoWindow)

YesNoWindow& YesNoWindow::Open(std::string_view text) {
  return Create("uikit/YesNoWindow", text);
}

YesNoWindow& YesNoWindow::OpenAboveTutorial(std::string_view text) {
  YesNoWindow& window = Open(text);
  window.StandAboveTutorial();
  return window;
}

YesNoWindow& YesNoWindow::Create(std::string_view path, std::string_view text) {
  return OpenLayout<YesNoWindow>(path, text);
}

YesNoWindow& YesNoWindow::SetTitle(std::string_view title_text) {
  LabelTitle_->SetText(title_text);
  LabelTitle_->object().SetActive(true);
  // The label replaces the picture, so only one of them may be active.
  SpriteTitle_->object().SetActive(false);
  return *this;
}

YesNoWindow& YesNoWindow::SetError() {
  SetTitleSprite("Text_Error");
  return *this;
}

YesNoWindow& YesNoWindow::SetTextYesNo(std::string_view yes_text, std::string_view no_text) {
  // Each button is decided separately: "Buy" and an empty text give a written Yes beside a
  // pictured No.
  SetButtonText(*LabelYes_, *SpriteYes_, yes_text);
  SetButtonText(*LabelNo_, *SpriteNo_, no_text);
  return *this;
}

void YesNoWindow::SetYesSprite(std::string_view sprite_name) {
  SpriteYes_->SetPicture(sprite_name);
  SpriteYes_->UseNaturalSize();
}

void YesNoWindow::SetNoSprite(std::string_view sprite_name) {
  SpriteNo_->SetPicture(sprite_name);
  SpriteNo_->UseNaturalSize();
}

void YesNoWindow::RemoveAndroidBackKeyLink() {
  // The layout has two No buttons. Swapping them keeps a No on the screen for the player to tap.
  NoLinkNoButton_->object().SetActive(true);
  NoButton_->object().SetActive(false);
}

void YesNoWindow::ShowGrayBackground() {
  BackgroundGray_->SetActive(true);
}

}  // namespace game
