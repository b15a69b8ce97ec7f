/*
 * Asks for a name in one window with three faces: Show activates the object for the mode and puts
 * the text into all three, and a handler answers with the field's value, the given text or
 * nullopt.
 */
#include <optional>
#include <string>
#include <utility>

#include "engine/draw/label.h"
#include "engine/ui/text_input.h"
#include "game/tutorial/screens.h"

namespace game {

class PlayerNameWindow : public WindowFor<AskPlayerName> {
 public:
  void Show(AskPlayerName what) override;

  HANDLER(OnNameInput) { Answer(Input_->value()); }
  HANDLER(OnErrorOk) { Answer(text_); }
  HANDLER(OnConfirmOk) { Answer(text_); }
  HANDLER(OnConfirmNo) { Answer(std::nullopt); }

 private:
  FIELDS(Ref<Object>, ObjectInput_, ObjectError_, ObjectConfirm_);
  FIELDS(Ref<TextInput>, Input_);
  FIELDS(Ref<Label>, ErrorText_, ConfirmName_);
  std::string text_;
};
COMPONENT(PlayerNameWindow)

void PlayerNameWindow::Show(AskPlayerName what) {
  using enum AskPlayerName::Mode;
  // Kept for the two Ok handlers, which return it without reading a widget.
  text_ = std::move(what.text);
  ObjectInput_->SetActive(what.mode == Input);
  ObjectError_->SetActive(what.mode == Error);
  ObjectConfirm_->SetActive(what.mode == Confirm);
  Input_->SetValue(text_);
  if (what.mode == Input) on_opened = Bind(Input_.get(), &TextInput::Select);
  ErrorText_->SetText(text_);
  // The player must see the name literally to confirm it, so tags in it aren't interpreted.
  ConfirmName_->SetMarkup(false);
  ConfirmName_->SetText(text_);
}

}  // namespace game
