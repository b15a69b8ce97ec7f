#pragma once
// Effects of the café's furniture and the avatar's clothes.

#include <cstdint>

#include "server/store/player.h"

namespace server {

struct CafeEffects {
  int32_t coins = 0;       // percent, for each dish
  int32_t friendship = 0;  // percent, for gains of friendship
  float exp = 0;           // percent of café experience, for each dish
  int32_t uptension = 0;   // percentage points added to the chance that an order starts uptension
  // Percent of event points, from furniture and from clothes.
  int32_t festival_furniture = 0, festival_clothes = 0;
};
CafeEffects EffectsOf(const Player& player);

}  // namespace server
