/*
 * Runs the window half of a dialog: its scaling, its group of buttons, its panels' depths and a
 * count shared by all windows. PopIn() and PopOut() both go through Pop(), which replaces an
 * animation that still runs. SetEnabled() reaches just the buttons that ChangeButtonList() has
 * listed before.
 */
#include "game/uikit/dialogs/ui_dialog_view_base.h"

#include <algorithm>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/motion.h"

namespace game {

void UIDialogViewBase::Describe(Description& d) {
  d.Fields<&UIDialogViewBase::PanelChildren_, &UIDialogViewBase::NoForeGround_,
           &UIDialogViewBase::ButtonList_>();
}
COMPONENT(UIDialogViewBase)

void UIDialogViewBase::OnLayout() {
  if (!NoForeGround_) PutOnForeGround(PanelChildren_);
  // PanelMain() fills panel_, so it has to be asked before panel_ is used.
  if (!NoForeGround_ && PanelMain()) panel_->SetLayer(Layer::ForeGround);
}

void UIDialogViewBase::OnEnable() {
  ++open_count_;
  did_open();
}

void UIDialogViewBase::OnDisable() {
  // With two windows open the count goes 2, 1, 0, and the event fires at 0. A window that opens
  // before the other one closes holds it back.
  if (--open_count_ == 0) did_close_all();
}

Panel* UIDialogViewBase::PanelMain() {
  if (!panel_) panel_ = object().GetBelow<Panel>();
  return panel_.get();
}

// A tall window and one of the screen's width have no room for the overshoot.
bool UIDialogViewBase::FillsScreen() const {
  constexpr float kHigh = 700, kWide = 600;
  // The limits themselves still fit: a "panel_cream" 600 wide overshoots, one 601 wide doesn't.
  return std::ranges::any_of(object().GetAllBelow<Sprite>(), [](const Sprite* sprite) {
    return (sprite->name().ends_with("_frame") && sprite->size().y > kHigh) ||
           (sprite->name() == "panel_cream" && sprite->size().x > kWide);
  });
}

Outcome UIDialogViewBase::PopIn() {
  object().SetScale({0.01f, 0.01f, 0.01f});
  return Pop({1, 1, 1}, FillsScreen() ? ease::QuadOut : ease::BackOut);
}

Outcome UIDialogViewBase::PopOut() {
  return Pop({}, FillsScreen() ? ease::QuadIn : ease::BackIn);
}

Outcome UIDialogViewBase::Pop(Vec3 scale, Ease ease) {
  constexpr float kSeconds = 0.2f;
  // Reported at the call, although the scaling starts a frame later, so the buttons are already
  // held in between.
  InputManager::Inst().WindowMoves();
  // Otherwise two routines would scale the same object against each other, for example when a
  // window closes while it still pops in.
  animation_.Stop();
  return Called<bool>([&](auto tell) {
    animation_ = Start([=, this]() -> Routine {
      co_await NextFrame();
      co_await Motion(kSeconds, ScaleTo(object(), scale, ease));
      tell(true);
    });
  });
}

void UIDialogViewBase::SetEnabled(bool on) {
  for (const Ref<Button>& button : ButtonList_) {
    if (button) button->SetEnabled(on);
  }
}

void UIDialogViewBase::ChangeButtonList(Object& root) {
  ButtonList_.clear();
  for (Button* button : root.GetAllBelow<Button>()) {
    // A button that is switched on later isn't in the list, and SetEnabled() passes it by until
    // the list is made anew.
    if (!button->object().IsActive()) continue;
    button->SetDisabledColour({});
    ButtonList_.push_back(button);
  }
}

void UIDialogViewBase::ChangeButtonList(std::vector<Ref<Button>> buttons) {
  ButtonList_ = std::move(buttons);
}

void UIDialogViewBase::SetPanelChildren() {
  if (!PanelMain()) return;
  PanelChildren_.clear();
  for (Panel* panel : panel_->object().GetAllBelow<Panel>()) PanelChildren_.push_back(panel);
  if (!NoForeGround_) PutOnForeGround(PanelChildren_);
}

void UIDialogViewBase::PutOnForeGround(const std::vector<Ref<Panel>>& panels) {
  for (const Ref<Panel>& panel : panels) {
    if (panel) panel->SetLayer(Layer::ForeGround);
  }
}

void UIDialogViewBase::SetHighPriority() {
  if (!PanelMain()) return;
  UIPanelExtension::SetHighPriority(*panel_);
  // Comes after the main panel is raised, since it counts from the new depth: at 40, the listed
  // panels get 41, 42 and so on.
  UIPanelExtension::SetPriorityChildren(PanelChildren_, panel_->depth() + 1);
}

}  // namespace game
