/*
 * Holds the effect's object in the coroutine's own scope, which ends after one second.
 */
#include "game/cafe_map/uptension_effect.h"

#include "engine/object/temporary.h"
#include "engine/ui/layouts.h"

namespace game {

Routine PlayUptensionEffect() {
  const engine::Temporary<Object> cheer(Instantiate("cafe_map/UptensionEffect"));
  co_await Seconds(1);
}

}  // namespace game
