#pragma once
// What of the gachas can be opened, from anywhere.

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/gacha/gacha_info.h"

namespace game {

// All that a gacha can give, the rarest first, and how likely each prize is. `draws` are the ways to draw
// from it.
struct ShowGachaOdds {
  static constexpr WindowLayout kLayout{"gacha/GachaDetail"};
  std::vector<GachaInfo> draws;
};

// All prizes of a draw at once.
struct ShowGachaPrizes {
  static constexpr WindowLayout kLayout{"gacha/GachaResult"};
  std::vector<GachaPrize> prizes;
};

// The player had this prize before: into what it has turned.
struct ShowCrystal {
  static constexpr WindowLayout kLayout{"gacha/GachaCrystal"};
  GachaPrize prize;
};

}  // namespace game
