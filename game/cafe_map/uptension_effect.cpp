#include "game/cafe_map/uptension_effect.h"

#include "engine/ui/layouts.h"

namespace game {

Routine PlayUptensionEffect() {
  struct Cheer {
    Ref<Object> object;
    ~Cheer() {
      if (object) object->Destroy();
    }
  };
  const Cheer cheer{Instantiate("cafe_map/UptensionEffect")};
  co_await Seconds(1);
}

}  // namespace game
