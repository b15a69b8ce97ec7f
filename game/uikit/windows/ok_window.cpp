/*
 * Creates message windows and adjusts their parts; OnYes and OnClose turn the clicks into answers.
 */
#include "game/uikit/windows/ok_window.h"

namespace game {

void OkWindow::Describe(Description& d) {
  WindowWithBox::Describe(d);
  d.Fields<&OkWindow::ObjectButtonClose_>();
  d.Handlers<&OkWindow::OnYes>();
}
COMPONENT(OkWindow)

OkWindow& OkWindow::Open(std::string_view text) {
  OkWindow& window = OpenLayout<OkWindow>("uikit/OkWindow", text);
  // Create leaves this step out and returns the window as OpenLayout made it.
  window.StandAboveTutorial();
  return window;
}

OkWindow& OkWindow::Create(std::string_view path, std::string_view text) {
  return OpenLayout<OkWindow>(path, text);
}

OkWindow& OkWindow::OfferCross() {
  // The cross is already in the layout and only becomes active here. A click on it answers no
  // through OnClose.
  ObjectButtonClose_->SetActive(true);
  return *this;
}

void OkWindow::SetYesSprite(std::string_view sprite_name) {
  SpriteYes_->SetPicture(sprite_name);
  // Has to follow SetPicture, since the size comes from the picture that is set.
  SpriteYes_->UseNaturalSize();
}

OkWindow& OkWindow::SetError() {
  SetTitleSprite("Text_Error");
  SetYesSprite("Text_Confirmation");
  return *this;
}

}  // namespace game
