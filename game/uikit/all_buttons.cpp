/*
 * Remembers when a window last began to move, and reports movement until the animation and a short
 * pause after it have passed.
 */
#include "game/uikit/all_buttons.h"

#include "engine/object/clock.h"

namespace game {
namespace {

constexpr double kAnimation = 0.2, kAfterwards = 0.2;

}  // namespace

AllButtons& TheButtons() {
  static AllButtons buttons;
  return buttons;
}

bool AllButtons::IsWindowMoving() const {
  // Negative means that no window has moved yet. A move at 10.0 counts until 10.4, and a later one
  // starts the time anew.
  return window_moved_ >= 0 && TheClock().Time() <= window_moved_ + kAnimation + kAfterwards;
}

void AllButtons::WindowMoves() {
  window_moved_ = TheClock().Time();
}

}  // namespace game
