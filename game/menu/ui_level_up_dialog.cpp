/*
 * Moves a list window in and out. The view is disabled while either motion runs and enabled only
 * once the window is fully open; the caller's callback waits until the closing motion has ended
 * and the object is off.
 */
#include "game/menu/ui_level_up_dialog.h"

#include "engine/object/description.h"

namespace game {

void UILevelUpDialog::Describe(Description& d) {
  d.Fields<&UILevelUpDialog::View_, &UILevelUpDialog::Grid_>();
  d.Handlers<&UILevelUpDialog::OnClose>();
}
COMPONENT(UILevelUpDialog)

void UILevelUpDialog::ShowDialog(std::function<void()> did_close) {
  did_close_ = std::move(did_close);
  object().SetActive(true);
  Grid_->Reposition();
  View_->SetHighPriority();
  View_->SetEnabled(false);
  View_->PlayWindow(true, Guard(this, [this] { View_->SetEnabled(true); }));
}

void UILevelUpDialog::OnClose() {
  View_->SetEnabled(false);
  View_->PlayWindow(false, Guard(this, [this] {
                      object().SetActive(false);
                      did_close_();
                    }));
}

}  // namespace game
