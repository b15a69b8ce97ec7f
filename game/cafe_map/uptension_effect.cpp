#include "game/cafe_map/uptension_effect.h"

#include "engine/ui/layouts.h"
#include "game/uikit/motions/tween_wait_time.h"

namespace game {

void PlayUptensionEffect(std::function<void()> did_end) {
  auto& wait = Instantiate("cafe_map/UptensionEffect").Add<TweenWaitTime>();
  wait.SetWaitTimeCall(1, true, true, false, std::move(did_end));
}

}  // namespace game
