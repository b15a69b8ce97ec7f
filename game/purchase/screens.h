#pragma once
// The gem shop's windows that can be opened from anywhere:  Open(ShowGemShop{});

#include <cstdint>

#include "game/uikit/windows/window_base.h"

namespace game {

// The gem shop, over any screen. Does nothing if one is already open, or before a player has logged in.
struct ShowGemShop {
  static constexpr WindowLayout kLayout{"purchase/GemShopWindow"};
  bool gems_rain = false;  // down the screen, after a purchase
};

// Tells how many gems are missing, and leads to the shop. Closed(…) also waits for the shop.
struct ShowLackOfGems {
  static constexpr WindowLayout kLayout{"purchase/LackOfGemsWindow"};
  int64_t missing = 0;
};

}  // namespace game
