/*
 * Gives the message dialog an answer, a tick box and a hold over the tutorial. Answer() lets the
 * first call through to CloseAndTell(), which waits until the window has closed and then tells
 * whoever awaits Answered().
 */
#include "game/uikit/dialogs/ui_dialog_with_box.h"

#include "game/uikit/dialogs/counting_lock.h"
#include "state/story/tutorial_manager.h"

namespace game {

void UIDialogWithBox::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialogWithBox::ObjectCheckBox_, &UIDialogWithBox::ObjectCheckBoxBase_,
           &UIDialogWithBox::LabelYes_, &UIDialogWithBox::SpriteYes_>();
  d.Handlers<&UIDialogWithBox::OnCheck>();
}

void UIDialogWithBox::OnCheck() {
  ObjectCheckBox_->SetActive(!ObjectCheckBox_->IsActiveItself());
}

void UIDialogWithBox::StandAboveTutorial() {
  static CountingLock windows(state::TutorialManager::SetCovered);  // one may open as another one closes
  if (above_tutorial_) return;
  windows.Lock();
  // The pointer doesn't own the lock. Its deleter unlocks instead, so the hold ends together with
  // the dialog's member, however the dialog ends.
  above_tutorial_ = {&windows, [](CountingLock* lock) { lock->Unlock(); }};
}

void UIDialogWithBox::OfferBox(Tick tick) {
  ObjectCheckBox_->SetActive(tick == Tick::On);
  ObjectCheckBoxBase_->SetActive(true);
}

Outcome UIDialogWithBox::Answered() {
  return Called<bool>([this](auto tell) { tell_ = tell; });
}

void UIDialogWithBox::Answer(bool yes) {
  // The exchange gives false once and true from then on, so a second tap doesn't close the window
  // again.
  if (!std::exchange(is_answered_, true)) CloseAndTell(yes);
}

Outcome UIDialogWithBox::CloseAndTell(bool yes) {
  co_await Close();
  // Read after the closing, so Answered() may be called until then; without it the answer is
  // dropped.
  if (tell_) tell_(yes);
  co_return yes;
}

void UIDialogWithBox::SetButtonText(Label& label, Sprite& picture, std::string_view text) {
  label.object().SetActive(!text.empty());
  picture.object().SetActive(text.empty());
  label.SetText(text);
}

}  // namespace game
