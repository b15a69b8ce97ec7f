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

// --- dishes ---

void UILevelUpNewMenuView::Describe(Description& d) {
  UILevelUpDialog::Describe(d);
  d.Fields<&UILevelUpNewMenuView::GridPanel_, &UILevelUpNewMenuView::ObjectArrowLeft_,
           &UILevelUpNewMenuView::ObjectArrowRight_>();
}
COMPONENT(UILevelUpNewMenuView)

void UILevelUpNewMenuView::OnFrame(float) {
  constexpr size_t kInView = 3;
  const size_t dishes = list().children().size();
  if (dishes <= kInView) return;
  // Half a dish out of sight is enough.
  const float width = Grid_->cell().x, gone = 5 - GridPanel_->object().position().x;
  ObjectArrowLeft_->SetActive(gone > width / 2);
  ObjectArrowRight_->SetActive(gone < width * static_cast<float>(dishes - kInView) - 32 - width / 2);
}

}  // namespace game
