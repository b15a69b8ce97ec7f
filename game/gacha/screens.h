#pragma once
// The gachas' screens that can be opened from anywhere.

#include <vector>

#include "game/frame/scene_change.h"
#include "game/uikit/windows/window_base.h"
#include "state/gacha/gacha.h"

namespace game {

// The scene of the gachas. In the first tutorial it shows those for new players.
struct ShowGachas {
  static constexpr state::Scene kLayout = state::Scene::Gachas;
};

// All prizes of a gacha with their odds, the rarest first. `draws` are the ways to draw from it.
struct ShowGachaOdds {
  static constexpr WindowLayout kLayout{"gacha/GachaOddsWindow"};
  std::vector<state::GachaOffer> draws;
};

// All prizes of a draw at once.
struct ShowGachaPrizes {
  static constexpr WindowLayout kLayout{"gacha/GachaPrizesWindow"};
  std::vector<state::GachaPrize> prizes;
};

// The crystal that replaces a prize which the player already had.
struct ShowCrystal {
  static constexpr WindowLayout kLayout{"gacha/CrystalWindow"};
  state::GachaPrize prize;
};

}  // namespace game
