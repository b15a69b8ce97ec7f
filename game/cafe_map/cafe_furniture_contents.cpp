/*
 * Works out what a piece of furniture holds, from the records and anew on each call, so nothing
 * here can go stale. The source depends on the café on show: at home it is the player's own café,
 * elsewhere the visit. State and CanHelp build on FindStove, and FindDishId builds on State for
 * stoves.
 */
#include "game/cafe_map/cafe_furniture_contents.h"

#include <algorithm>

#include "state/cafe/cafe.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/stove.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {
namespace {

using state::FurnitureCategory;

// The neighbour's stoves are always cooking.
bool IsAtNeighbour() {
  return state::ThePlayer().visit->cafe_type == state::CafeType::NpcFriend;
}

}  // namespace

CafeFurnitureContents::KitchenState CafeFurnitureContents::State() const {
  if (record->category == FurnitureCategory::CateringTable) {
    return FindTrayDishId() ? KitchenState::FullTray : KitchenState::EmptyTray;
  }
  if (record->category != FurnitureCategory::Stove) return KitchenState::FullTray;
  const auto stove = FindStove();
  // A stove without a record, such as one that is only tried out in the layout, counts as free.
  if (!stove || !stove->HasCookings()) return KitchenState::FreeStove;
  // At a neighbour's café, a finished dish still counts as Cooking, so FindDishId gives 0 for the
  // stoves there.
  return stove->HasFinishedDish() && !IsAtNeighbour() ? KitchenState::Finished : KitchenState::Cooking;
}

wire::Id<wire::Dish> CafeFurnitureContents::FindDishId() const {
  if (record->category == FurnitureCategory::CateringTable) return FindTrayDishId();
  // State says Finished only after it has found a stove with a finished dish, so FindStove's
  // result is used without another check.
  return State() == KitchenState::Finished ? FindStove()->CurrentCooking()->dish_id : wire::Id<wire::Dish>{};
}

std::shared_ptr<state::Stove> CafeFurnitureContents::FindStove() const {
  if (record->category != FurnitureCategory::Stove) return nullptr;
  if (state::ThePlayer().visit->IsHome()) return state::ThePlayer().cafe->FindStove(*record);
  const auto stove =
      std::ranges::find(state::ThePlayer().visit->stoves, record->piece_id, &state::Stove::piece_id);
  return stove == state::ThePlayer().visit->stoves.end() ? nullptr : *stove;
}

wire::Id<wire::Dish> CafeFurnitureContents::FindTrayDishId() const {
  if (state::ThePlayer().visit->IsHome()) {
    const auto dishes = state::ThePlayer().cafe->dishes->GetTrayItemsOf(record->piece_id);
    // The first item decides which dish is shown; the others aren't looked at.
    return dishes.empty() ? wire::Id<wire::Dish>{} : dishes.front()->DishId();
  }
  // Visited trays are matched by saved_id, whereas visited stoves, and trays at home, go by
  // piece_id.
  const auto tray =
      std::ranges::find(state::ThePlayer().visit->trays, record->saved_id, &state::VisitedTray::counter_id);
  return tray == state::ThePlayer().visit->trays.end() ? wire::Id<wire::Dish>{} : tray->dish_id;
}

bool CafeFurnitureContents::CanHelp() const {
  // At home this stays null, so the answer is no.
  const auto stove = state::ThePlayer().visit->IsHome() ? nullptr : FindStove();
  if (!stove || !stove->HasCookings()) return false;
  if (IsAtNeighbour()) return true;
  const state::Cooking& cooking = *stove->CurrentCooking();
  // The daily mark belongs to the cooking, not to the stove. A neighbour's stoves have returned
  // above and need neither of these checks.
  return !cooking.IsDone() && !state::ThePlayer().user->status.IsHelpedToday(
                                  cooking.id, wire::Assistable::UserCookingsCookingHelp);
}

}  // namespace game
