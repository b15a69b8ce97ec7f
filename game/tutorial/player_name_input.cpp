/*
 * Fills one dialog for three uses: the mode picks which of three objects is active, and the same
 * text goes to the field, the error and the confirmation.
 */
#include "game/tutorial/player_name_input.h"

namespace game {

COMPONENT(PlayerNameInputController)

void PlayerNameInputController::Describe(Description& d) {
  using This = PlayerNameInputController;
  Question::Describe(d);
  d.Fields<&This::ObjectInput_, &This::ObjectError_, &This::ObjectConfarm_, &This::Input_, &This::ErrorText_,
           &This::ConfirmName_>();
  d.Handlers<&This::OnNameInput, &This::OnErrorOK, &This::OnConfirmOK, &This::OnConfirmNG>();
}

void PlayerNameInputController::Show(OpenMode mode, std::string text) {
  text_ = std::move(text);
  ObjectInput_->SetActive(mode == OpenMode::eInput);
  ObjectError_->SetActive(mode == OpenMode::eError);
  ObjectConfarm_->SetActive(mode == OpenMode::eConfirm);
  Input_->SetValue(text_);
  // Selects the field once the window has opened, not while it is still being filled.
  if (mode == OpenMode::eInput) OnOpened = Bind(Input_.get(), &TextInput::Select);
  ErrorText_->SetText(text_);
  // Off before the text is set, so that tags in a name show as typed.
  ConfirmName_->SetMarkup(false);
  ConfirmName_->SetText(text_);
}

}  // namespace game
