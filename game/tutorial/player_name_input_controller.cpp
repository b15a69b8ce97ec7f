/*
 * Switches the dialog between input, error and confirmation and gives the same text to all three;
 * the handlers then answer with the field's value, this text or nothing.
 */
#include "game/tutorial/player_name_input_controller.h"

namespace game {

COMPONENT(PlayerNameInputController)

void PlayerNameInputController::Describe(Description& d) {
  using This = PlayerNameInputController;
  Question::Describe(d);
  d.Fields<&This::ObjectInput_, &This::ObjectError_, &This::ObjectConfirm_, &This::Input_, &This::ErrorText_,
           &This::ConfirmName_>();
  d.Handlers<&This::OnNameInput, &This::OnErrorOk, &This::OnConfirmOk, &This::OnConfirmNg>();
}

void PlayerNameInputController::Show(OpenMode mode, std::string text) {
  // Kept because OnErrorOk and OnConfirmOk give it back unchanged.
  text_ = std::move(text);
  ObjectInput_->SetActive(mode == OpenMode::Input);
  ObjectError_->SetActive(mode == OpenMode::Error);
  ObjectConfirm_->SetActive(mode == OpenMode::Confirm);
  Input_->SetValue(text_);
  if (mode == OpenMode::Input) on_opened = Bind(Input_.get(), &TextInput::Select);
  ErrorText_->SetText(text_);
  // Without this, a name that contains tags could be shown differently from what was typed.
  ConfirmName_->SetMarkup(false);
  ConfirmName_->SetText(text_);
}

}  // namespace game
