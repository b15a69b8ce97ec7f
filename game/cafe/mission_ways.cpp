/*
 * Takes the player from a mission to where it can be done, with one case for each place. The
 * screens are asked for directly, while the layout edit and the orders go through the CafeMenu
 * found in the world. The caller isn't told whether the way was open.
 */
#include "game/cafe/mission_ways.h"

#include "engine/object/world.h"
#include "game/avatar/screens.h"
#include "game/cafe/cafe_menu.h"
#include "game/cooking/screens.h"
#include "game/friends/visits.h"
#include "game/gacha/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/screens.h"
#include "game/orders/screens.h"
#include "game/puzzle/screens.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"

namespace game {

void GoTo(state::MissionPlace place) {
  using Place = state::MissionPlace;
  switch (place) {
    case Place::Cafe:
      return;  // the player is there already
    case Place::RecipeList:
      Open(ShowRecipes{});
      return;
    case Place::StockList:
      Open(ShowStock{});
      return;
    case Place::Puzzle:
      // Without a stage 1 there is nothing to copy into ShowPuzzleMap, and the call ends with no
      // effect.
      if (const auto* first = state::ThePlayer().stages->Find(1)) LeaveFor(ShowPuzzleMap{*first, true});
      return;
    case Place::EditLayout:
      // Searched for at each call, so no pointer to a menu that has gone is kept.
      if (auto* menu = TheWorld().FindComponent<CafeMenu>()) menu->OnEdit();
      return;
    case Place::PlayerInfo:
      return OpenProfile();
    case Place::VisitRandom:
      return VisitStranger();
    case Place::Takeout:
      Open(ShowTakeoutOrders{});
      return;
    case Place::OrderList:
      if (auto* menu = TheWorld().FindComponent<CafeMenu>()) menu->OnOrders();
      return;
    case Place::Gacha:
      return LeaveFor(ShowGachas{});
    case Place::AvatarModify:
      return LeaveFor(ShowDressingRoom{});
  }
}

}  // namespace game
