/*
 * Turns a mission's place into the step that leads there from the café. Some places are shown with
 * Open, others are left for through LeaveFor, and the layout edit and the orders use the handlers
 * of the café's own menu.
 */
#include "game/cafe/mission_go_to.h"

#include "engine/object/world.h"
#include "game/avatar/screens.h"
#include "game/cafe/ui_cafe_menu_controller.h"
#include "game/cooking/screens.h"
#include "game/friends/visits.h"
#include "game/gacha/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/screens.h"
#include "game/orders/screens.h"
#include "game/puzzle/screens.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_stage_info.h"

namespace game {

void GoTo(state::MissionPlace place) {
  using Place = state::MissionPlace;
  // There is no default, so a value without a case does nothing.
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
      // The place names no stage, so stage 1 is used; if it isn't found, the player stays.
      if (const auto* first = state::GameDataInfo::Inst().stage_info->GetStageData(1))
        LeaveFor(ShowPuzzleMap{*first, true});
      return;
    case Place::EditLayout:
      // Raises did_edit just as the button does; without a menu nothing happens.
      if (auto* menu = World::Inst().FindComponent<UICafeMenuController>()) menu->OnClickEdit();
      return;
    case Place::PlayerInfo:
      return OpenProfile();
    case Place::VisitRandom:
      return VisitStranger();
    case Place::Takeout:
      Open(ShowTakeoutOrders{});
      return;
    case Place::OrderList:
      if (auto* menu = World::Inst().FindComponent<UICafeMenuController>()) menu->OnOrderClick();
      return;
    case Place::Gacha:
      return LeaveFor(ShowGachas{});
    case Place::AvatarModify:
      return LeaveFor(ShowDressingRoom{});
  }
}

}  // namespace game
