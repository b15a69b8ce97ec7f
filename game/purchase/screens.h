#pragma once
// What of the gem shop can be opened, from anywhere:  Open(ShowGemShop{});

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// The gem shop, over any screen. Nothing happens while one is open, or without a player.
struct ShowGemShop {
  static constexpr WindowLayout kLayout{"purchase/PurchaseShop"};
  bool gems_rain = false;  // when some have been bought
};

// So many gems are missing. The window leads to the shop, and has gone once the player comes back from there.
struct ShowLackOfGems {
  static constexpr WindowLayout kLayout{"purchase/DialogGoToShop"};
  int64_t missing = 0;
};

}  // namespace game
