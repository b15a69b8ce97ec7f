#pragma once
// What of the gem shop can be opened, from anywhere:  Open(ShowGemShop{});

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// The gem shop, over any screen. Nothing happens while one is open, or before a player has logged in.
struct ShowGemShop {
  static constexpr WindowLayout kLayout{"purchase/PurchaseShop"};
  bool gems_rain = false;  // down the screen, when some have been bought
};

// Says how many gems are missing, and leads to the shop. Closed(…) waits for the way back from there.
struct ShowLackOfGems {
  static constexpr WindowLayout kLayout{"purchase/DialogGoToShop"};
  int64_t missing = 0;
};

}  // namespace game
