#pragma once
// What the furniture in the café and the owner's clothes do for business.

#include <cstdint>

#include "server/store/player.h"

namespace server {

struct CafeEffects {
  int32_t coins = 0;       // percent more for each dish
  int32_t friendship = 0;  // percent more intimacy
  float exp = 0;           // percent more café experience for each dish
  int32_t uptension = 0;   // more chances in a hundred that an order starts up-tension
  // Percent more event points by the one and the other.
  int32_t festival_furniture = 0, festival_clothes = 0;
};
CafeEffects EffectsOf(const Player& player);

}  // namespace server
