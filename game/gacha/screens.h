#pragma once
// What of the gachas can be opened, from anywhere.

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/gacha/gacha_info.h"

namespace game {

// The scene of the gachas. In the first steps it offers those for new players.
struct ShowGachas {
  static constexpr state::Scene kLayout = state::Scene::Gacha;
};

// All that a gacha can give, the rarest first, and how likely each prize is. `draws` are the ways to draw
// from it.
struct ShowGachaOdds {
  static constexpr WindowLayout kLayout{"gacha/GachaDetail"};
  std::vector<state::GachaInfo> draws;
};

// All prizes of a draw at once.
struct ShowGachaPrizes {
  static constexpr WindowLayout kLayout{"gacha/GachaResult"};
  std::vector<state::GachaPrize> prizes;
};

// The player had this prize before: into what it has turned.
struct ShowCrystal {
  static constexpr WindowLayout kLayout{"gacha/GachaCrystal"};
  state::GachaPrize prize;
};

}  // namespace game
