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

bool InputManager::ButtonExInvalidByDialogAction() const {
  return dialog_open_time_ >= 0 && TheClock().Time() <= dialog_open_time_ + kAnimation + kAfterwards;
}

void InputManager::SetButtonExInvalidByDialogAction() {
  dialog_open_time_ = TheClock().Time();
}

}  // namespace game
