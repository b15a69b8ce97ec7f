/*
 * Keeps a window's dark background at full size while the window scales, and lets it outlast the
 * window. OnAfterFrame derives the veil's scale and alpha from the window's scale. Once a fully
 * dark veil finds its window shrunk away, LeaveBehind makes a separate copy, which fades out by
 * its own routine.
 */
#include "game/uikit/windows/veil.h"

#include <algorithm>

#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/windows/window_panel.h"

namespace game {
namespace {

constexpr float kStays = 0.25f, kFades = 0.25f;  // seconds

Routine FadeAway(Ref<Object> dark) {
  co_await Seconds(kStays);
  // Alpha falls evenly: with 0.125 of the 0.25 seconds left it is 0.5.
  for (float left = kFades; left > 0; left -= TheClock().Delta()) {
    dark->SetAlpha(left / kFades);
    co_await NextFrame();
  }
  dark->Destroy();
}

}  // namespace

COMPONENT(Veil)

void Veil::OnStart() {
  window_ = object().GetAbove<WindowPanel>();
  if (window_) object().SetAlpha(0);
}

void Veil::OnAfterFrame(float) {
  if (!window_) return;
  const float scale = window_->object().scale().x;
  // A window that waits for its turn isn't visible, so it needs no veil.
  if (scale > 0.05f) {
    // Cancels the window's scale: at 0.5 the veil gets 2. The limit above keeps the divisor away
    // from 0.
    object().SetScale({1 / scale, 1 / scale, 1});
    // Alpha only rises here, so the veil stays dark while the window shrinks. The 1 it reaches
    // tells the branch below that the window was open.
    object().SetAlpha(std::max(object().alpha(), std::min(scale, 1.f)));
  } else if (object().alpha() == 1) {
    LeaveBehind();
    // Back to 0, so that one closing leaves one copy and the next opening fades in again.
    object().SetAlpha(0);
  }
}

void Veil::LeaveBehind() const {
  const Panel* panel = Panel::Of(object());
  const auto* sprite = Get<Sprite>();
  if (!panel || !sprite) return;
  Object& dark = Object::Make("Veil");
  auto& place = dark.Add<Panel>();
  // The same layer, order and depth let the copy take the veil's place among the panels.
  place.SetLayer(panel->layer());
  place.SetOrder(panel->order());
  place.SetDepth(panel->depth());
  auto& copy = dark.Add<Sprite>();
  copy.SetPicture(sprite->picture());
  copy.SetColour(sprite->colour());
  copy.SetSize(sprite->size());
  // Runs on the copy, because a routine of the veil would end when the window is destroyed.
  copy.Start(FadeAway(&dark));
}

}  // namespace game
