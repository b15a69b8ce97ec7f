/*
 * Works out the state and the dish of one piece afresh at each call, and stores nothing but the
 * piece itself. GetStoveData and GetTrayDishId choose the source: the player's CafeInfo at home,
 * or the lists in VisitingCafeInfo elsewhere. The public answers build on these two, so they
 * change as soon as the records do, and whoever shows them has to ask again.
 */
#include "game/cafe_map/cafe_piece_model.h"

#include <algorithm>

#include "state/cafe/cafe_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/stove_data.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

using state::CafeDefine::FurnitureCategory;

const state::VisitingCafeInfo& Visit() {
  return *state::GameDataInfo::Inst().visiting_cafe;
}

// The neighbour's stoves are always cooking.
bool IsAtNeighbour() {
  return Visit().cafe_type == state::CafeDefine::CafeType::NpcFriend;
}

}  // namespace

CafePieceModel::SensorState CafePieceModel::State() const {
  if (layout_data->category == FurnitureCategory::CateringTable) {
    return GetTrayDishId() ? SensorState::TraySupplying : SensorState::TrayAble;
  }
  if (layout_data->category != FurnitureCategory::Stove) return SensorState::TraySupplying;
  const auto stove = GetStoveData();
  if (!stove || !stove->HasCookings()) return SensorState::CookAble;
  // At a neighbour a finished dish still counts as Cooking, so CookDone can't occur there and
  // GetDishId gives 0 for the stoves.
  return stove->HasFinishedDish() && !IsAtNeighbour() ? SensorState::CookDone : SensorState::Cooking;
}

wire::Id<wire::Dish> CafePieceModel::GetDishId() const {
  if (layout_data->category == FurnitureCategory::CateringTable) return GetTrayDishId();
  // CookDone implies a stove with a cooking on it, so neither pointer is checked again.
  return State() == SensorState::CookDone ? GetStoveData()->CurrentCooking()->dish_id
                                          : wire::Id<wire::Dish>{};
}

std::shared_ptr<state::StoveData> CafePieceModel::GetStoveData() const {
  if (layout_data->category != FurnitureCategory::Stove) return nullptr;
  if (Visit().IsHome()) return state::GameDataInfo::Inst().cafe_info->GetStoveByFurniture(*layout_data);
  const auto stove = std::ranges::find(Visit().stoves, layout_data->piece_id, &state::StoveData::piece_id);
  return stove == Visit().stoves.end() ? nullptr : *stove;
}

wire::Id<wire::Dish> CafePieceModel::GetTrayDishId() const {
  if (Visit().IsHome()) {
    const auto dishes = state::GameDataInfo::Inst().cafe_info->dishes->GetTrayItemsOf(layout_data->piece_id);
    return dishes.empty() ? wire::Id<wire::Dish>{} : dishes.front()->DishId();
  }
  // Trays of a visited café are found by saved_id, unlike its stoves and the trays at home, which
  // go by piece_id.
  const auto tray =
      std::ranges::find(Visit().trays, layout_data->saved_id, &state::TrayServiceData::counter_id);
  return tray == Visit().trays.end() ? wire::Id<wire::Dish>{} : tray->dish_id;
}

bool CafePieceModel::CanHelp() const {
  const auto stove = Visit().IsHome() ? nullptr : GetStoveData();
  if (!stove || !stove->HasCookings()) return false;
  if (IsAtNeighbour()) return true;
  // The dereference relies on the HasCookings check above; keep that one first.
  const state::CookingData& cooking = *stove->CurrentCooking();
  return !cooking.IsDone() && !state::GameDataInfo::Inst().user->user_status.IsHelpedToday(
                                  cooking.id, wire::SymbolDefine::Assistable::UserCookingsCookingHelp);
}

}  // namespace game
