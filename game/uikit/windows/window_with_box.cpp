/*
 * Carries the player's answer from a button to the caller: Answered stores a callback, Answer
 * starts the closing, and CloseAndTell calls back when that is done. The tick box is independent
 * of this and keeps its state in the tick object's active flag.
 */
#include "game/uikit/windows/window_with_box.h"

#include <utility>

#include "state/story/tutorials.h"

namespace game {

void WindowWithBox::Describe(Description& d) {
  WindowWithMessage::Describe(d);
  d.Fields<&WindowWithBox::ObjectCheckBox_, &WindowWithBox::ObjectCheckBoxBase_, &WindowWithBox::LabelYes_,
           &WindowWithBox::SpriteYes_>();
  d.Handlers<&WindowWithBox::OnCheck>();
}

void WindowWithBox::OnCheck() {
  ObjectCheckBox_->SetActive(!ObjectCheckBox_->IsActiveItself());
}

void WindowWithBox::AboveTutorial::OnChange(bool exists) {
  state::Tutorials::SetCovered(exists);
}

void WindowWithBox::OfferBox(Tick tick) {
  ObjectCheckBox_->SetActive(tick == Tick::On);
  ObjectCheckBoxBase_->SetActive(true);
}

Outcome WindowWithBox::Answered() {
  return Called<bool>([this](auto tell) { tell_ = tell; });
}

void WindowWithBox::Answer(bool yes) {
  // The flag is set before the closing starts, so a second tap during the closing does nothing.
  if (!std::exchange(is_answered_, true)) CloseAndTell(yes);
}

Outcome WindowWithBox::CloseAndTell(bool yes) {
  co_await Close();
  if (tell_) tell_(yes);
  co_return yes;
}

void WindowWithBox::SetButtonText(Label& label, Sprite& picture, std::string_view text) {
  label.object().SetActive(!text.empty());
  picture.object().SetActive(text.empty());
  label.SetText(text);
}

}  // namespace game
