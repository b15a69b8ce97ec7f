/*
 * Opens the message with one button and dresses it. Open() takes the standard layout and stands
 * above the tutorial, while Create() takes the caller's layout and leaves the tutorial alone. Both
 * return the live dialog for further changes.
 */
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
  return dialog;
}

UIDialogYes& UIDialogYes::Create(std::string_view path, std::string_view text) {
  return OpenLayout<UIDialogYes>(path, text);
}

UIDialogYes& UIDialogYes::OfferCross() {
  ObjectButtonClose_->SetActive(true);
  return *this;
}

void UIDialogYes::SetYesSprite(std::string_view sprite_name) {
  SpriteYes_->SetPicture(sprite_name);
  SpriteYes_->UseNaturalSize();
}

UIDialogYes& UIDialogYes::SetError() {
  SetTitleSprite("Text_Error");
  // Replaces a picture set earlier; a SetYesSprite() after this call wins.
  SetYesSprite("Text_Confirmation");
  return *this;
}

}  // namespace game
