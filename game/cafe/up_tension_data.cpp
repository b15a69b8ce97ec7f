/*
 * Tells whether up-tension is on by comparing its end with the server's clock, and plays the
 * effect for its start.
 */
#include "game/cafe/up_tension_data.h"

#include "engine/ui/layouts.h"
#include "game/frame/server_time.h"
#include "game/uikit/tween_wait_time.h"

namespace game {

// At the very moment of UpTensionLastTime it is already over.
bool UpTensionData::IsUpTensionMode() const {
  return UpTensionLastTime > DateTimeNow();
}

void UpTensionData::SetUpTensionModeEffect(std::function<void()> didEnd) {
  auto& wait = Instantiate("Cafe/Effect/UI_TensionUp").Add<TweenWaitTime>();
  wait.SetWaitTimeCall(1, true, true, false, std::move(didEnd));
}

}  // namespace game
