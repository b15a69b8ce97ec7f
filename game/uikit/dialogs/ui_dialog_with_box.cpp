#include "game/uikit/dialogs/ui_dialog_with_box.h"

#include "game/uikit/dialogs/counting_lock.h"
#include "state/story/tutorial_manager.h"

namespace game {

void UIDialogWithBox::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialogWithBox::ObjCheckBox_, &UIDialogWithBox::ObjCheckBoxBase_, &UIDialogWithBox::LblYes_,
           &UIDialogWithBox::SpYes_>();
  d.Handlers<&UIDialogWithBox::OnCheck>();
}

void UIDialogWithBox::OnCheck() {
  ObjCheckBox_->SetActive(!ObjCheckBox_->IsActiveItself());
}

void UIDialogWithBox::StandAboveTutorial() {
  static QVCountingLock windows(TutorialManager::Util::SetMaskCancel);  // one may open as another one closes
  if (above_tutorial_) return;
  windows.Lock();
  above_tutorial_ = {&windows, [](QVCountingLock* lock) { lock->Unlock(); }};
}

void UIDialogWithBox::ShowCheckBox(bool on, bool check) {
  ObjCheckBox_->SetActive(check);
  ObjCheckBoxBase_->SetActive(on);
}

void UIDialogWithBox::SetButtonText(Label& label, Sprite& picture, std::string_view text) {
  label.object().SetActive(!text.empty());
  picture.object().SetActive(text.empty());
  label.SetText(text);
}

}  // namespace game
