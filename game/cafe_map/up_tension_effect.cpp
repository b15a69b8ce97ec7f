/*
 * Instantiates the effect's layout and leaves a timer on it, which calls `didEnd` after one
 * second.
 */
#include "game/cafe_map/up_tension_effect.h"

#include "engine/ui/layouts.h"
#include "game/uikit/motions/tween_wait_time.h"

namespace game {

void PlayUpTensionEffect(std::function<void()> didEnd) {
  auto& wait = Instantiate("Cafe/Effect/UI_TensionUp").Add<TweenWaitTime>();
  wait.SetWaitTimeCall(1, true, true, false, std::move(didEnd));
}

}  // namespace game
