#pragma once
// The gachas' screens that can be opened from anywhere.

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/gacha/gacha_info.h"

namespace game {

// The scene of the gachas. In the first tutorial it shows those for new players.
struct ShowGachas {
  static constexpr state::Scene kLayout = state::Scene::Gacha;
};

// All prizes of a gacha with their odds, the rarest first. `draws` are the ways to draw from it.
struct ShowGachaOdds {
  static constexpr WindowLayout kLayout{"gacha/GachaDetail"};
  std::vector<state::GachaInfo> draws;
};

// All prizes of a draw at once.
struct ShowGachaPrizes {
  static constexpr WindowLayout kLayout{"gacha/GachaResult"};
  std::vector<state::GachaPrize> prizes;
};

// The crystal that replaces a prize which the player already had.
struct ShowCrystal {
  static constexpr WindowLayout kLayout{"gacha/GachaCrystal"};
  state::GachaPrize prize;
};

}  // namespace game
