#pragma once
// What the furniture in the café and the owner's clothes do for business.

#include <cstdint>

#include "server/player.h"

namespace server {

struct CafeEffects {
  int32_t coins = 0;       // percent more for each dish
  int32_t friendship = 0;  // percent more intimacy
};
CafeEffects EffectsOf(const Player& player);

}  // namespace server
