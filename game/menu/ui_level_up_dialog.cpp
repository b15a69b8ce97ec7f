#include "game/menu/ui_level_up_dialog.h"

#include "engine/object/description.h"

namespace game {

void UILevelUpDialog::Describe(Description& d) {
  d.Fields<&UILevelUpDialog::View_, &UILevelUpDialog::Grid_>();
  d.Handlers<&UILevelUpDialog::OnClose>();
}
COMPONENT(UILevelUpDialog)

void UILevelUpDialog::ShowDialog(std::function<void()> didClose) {
  DidClose_ = std::move(didClose);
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
                      DidClose_();
                    }));
}

// --- dishes ---

void UILevelUpNewMenuView::Describe(Description& d) {
  UILevelUpDialog::Describe(d);
  d.Fields<&UILevelUpNewMenuView::GridPanel_, &UILevelUpNewMenuView::ObjArrowLeft_,
           &UILevelUpNewMenuView::ObjArrowRight_>();
}
COMPONENT(UILevelUpNewMenuView)

void UILevelUpNewMenuView::OnFrame(float) {
  constexpr size_t kInView = 3;
  const size_t dishes = list().children().size();
  if (dishes <= kInView) return;
  // Half a dish out of sight is enough.
  const float width = Grid_->cell().x, gone = 5 - GridPanel_->object().position().x;
  ObjArrowLeft_->SetActive(gone > width / 2);
  ObjArrowRight_->SetActive(gone < width * static_cast<float>(dishes - kInView) - 32 - width / 2);
}

}  // namespace game
