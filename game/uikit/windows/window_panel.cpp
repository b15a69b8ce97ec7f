/*
 * Scales a window in and out, counts the open ones, and works on the window's buttons and panels
 * as two lists. PopIn and PopOut differ in their start and easing, and share Pop for the motion
 * itself. The lists stay as they were filled, so buttons or panels that appear later need a new
 * ChangeButtonList or SetPanelChildren before SetEnabled or SetHighPriority reaches them.
 */
#include "game/uikit/windows/window_panel.h"

#include <algorithm>
#include <utility>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/motion.h"

namespace game {

void WindowPanel::Describe(Description& d) {
  d.Fields<&WindowPanel::PanelChildren_, &WindowPanel::NoForeGround_, &WindowPanel::ButtonList_>();
}
COMPONENT(WindowPanel)

void WindowPanel::OnLayout() {
  if (!NoForeGround_) PutOnForeGround(PanelChildren_);
  if (!NoForeGround_ && PanelMain()) panel_->SetLayer(Layer::ForeGround);
}

void WindowPanel::OnEnable() {
  ++open_count_;
  did_open();
}

void WindowPanel::OnDisable() {
  // The count is shared by all windows. With two open, the first to go takes it from 2 to 1
  // silently, and the second fires the event.
  if (--open_count_ == 0) did_close_all();
}

Panel* WindowPanel::PanelMain() {
  if (!panel_) panel_ = object().GetBelow<Panel>();
  return panel_.get();
}

// A tall window and one of the screen's width have no room for the overshoot.
bool WindowPanel::FillsScreen() const {
  constexpr float kHigh = 700, kWide = 600;
  return std::ranges::any_of(object().GetAllBelow<Sprite>(), [](const Sprite* sprite) {
    return (sprite->name().ends_with("_frame") && sprite->size().y > kHigh) ||
           (sprite->name() == "panel_cream" && sprite->size().x > kWide);
  });
}

Outcome WindowPanel::PopIn() {
  // Set before Pop, whose routine waits a frame before it moves anything; that frame would
  // otherwise show the window at its old scale.
  object().SetScale({0.01f, 0.01f, 0.01f});
  return Pop({1, 1, 1}, FillsScreen() ? ease::QuadOut : ease::BackOut);
}

Outcome WindowPanel::PopOut() {
  return Pop({}, FillsScreen() ? ease::QuadIn : ease::BackIn);
}

Outcome WindowPanel::Pop(Vec3 scale, Ease ease) {
  constexpr float kSeconds = 0.2f;
  TheButtons().WindowMoves();
  // Two motions at once would both write the scale. A stopped one never reaches its `tell`, so it
  // gives no result.
  animation_.Stop();
  return Called<bool>([&](auto tell) {
    animation_ = Start([=, this]() -> Routine {
      co_await NextFrame();
      co_await Motion(kSeconds, ScaleTo(object(), scale, ease));
      tell(true);
    });
  });
}

void WindowPanel::SetEnabled(bool on) {
  for (const Ref<Button>& button : ButtonList_) {
    if (button) button->SetEnabled(on);
  }
}

void WindowPanel::ChangeButtonList(Object& root) {
  ButtonList_.clear();
  for (Button* button : root.GetAllBelow<Button>()) {
    if (!button->object().IsActive()) continue;
    button->SetDisabledColour({});
    ButtonList_.push_back(button);
  }
}

void WindowPanel::ChangeButtonList(std::vector<Ref<Button>> buttons) {
  ButtonList_ = std::move(buttons);
}

void WindowPanel::SetPanelChildren() {
  if (!PanelMain()) return;
  PanelChildren_.clear();
  for (Panel* panel : panel_->object().GetAllBelow<Panel>()) PanelChildren_.push_back(panel);
  if (!NoForeGround_) PutOnForeGround(PanelChildren_);
}

void WindowPanel::PutOnForeGround(const std::vector<Ref<Panel>>& panels) {
  for (const Ref<Panel>& panel : panels) {
    if (panel) panel->SetLayer(Layer::ForeGround);
  }
}

void WindowPanel::SetHighPriority() {
  if (!PanelMain()) return;
  PanelPriority::SetHighPriority(*panel_);
  // The depth is read after the call above, so the children follow any change that it makes.
  PanelPriority::SetPriorityChildren(PanelChildren_, panel_->depth() + 1);
}

}  // namespace game
