/*
 * Remembers when a window last began to move and tells for a short time afterwards that it moves.
 */
#include "game/uikit/input_manager.h"

#include "engine/object/clock.h"

namespace game {
namespace {

constexpr double kAnimation = 0.2, kAfterwards = 0.2;

}  // namespace

InputManager& InputManager::Inst() {
  static InputManager manager;
  return manager;
}

bool InputManager::IsWindowMoving() const {
  // A negative time counts as no move. A move at 10 holds until 10.4, and a newer one starts the
  // wait again.
  return window_moved_ >= 0 && TheClock().Time() <= window_moved_ + kAnimation + kAfterwards;
}

void InputManager::WindowMoves() {
  window_moved_ = TheClock().Time();
}

}  // namespace game
