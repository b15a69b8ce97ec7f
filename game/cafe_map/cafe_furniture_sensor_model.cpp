/*
 * Derives a piece's state, its dish and whether it takes help afresh on each call, so there is
 * nothing to update when the records change. The category decides first, then the stove or tray
 * record, which is looked up differently at home and on a visit.
 */
#include "game/cafe_map/cafe_furniture_sensor_model.h"

#include <algorithm>

#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/stove_data.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;

// Needed at home too, because IsHome is asked of this record.
const VisittingCafeInfo& Visit() {
  return *GameDataInfo::Inst().VisittingCafe;
}

// There the pot is on the fire for ever.
bool IsAtNeighbour() {
  return Visit().CafeType == CafeDefine::CafeType::NpcFriend;
}

}  // namespace

CafeFurnitureSensorModel::EState CafeFurnitureSensorModel::State() const {
  if (LayoutData->Category == FurnitureCategory::CateringTable) {
    return GetTrayCuisineID() ? EState::TraySupplying : EState::TrayAble;
  }
  if (LayoutData->Category != FurnitureCategory::Stove) return EState::TraySupplying;
  const auto stove = GetStoveData();
  if (!stove || !stove->IsCookReserv()) return EState::CookAble;
  // A neighbour's finished stove still counts as Cooking, so a wait for CookDone never ends there.
  return stove->IsCookComplete() && !IsAtNeighbour() ? EState::CookDone : EState::Cooking;
}

uint64_t CafeFurnitureSensorModel::GetCuisineId() const {
  if (LayoutData->Category == FurnitureCategory::CateringTable) return GetTrayCuisineID();
  // CookDone is returned only when there is a stove record, so it needs no null check here.
  return State() == EState::CookDone ? GetStoveData()->NowCooking()->CookId : 0;
}

std::shared_ptr<StoveData> CafeFurnitureSensorModel::GetStoveData() const {
  if (LayoutData->Category != FurnitureCategory::Stove) return nullptr;
  if (Visit().IsHome()) return GameDataInfo::Inst().CafeInfo->GetStoveByFurniture(*LayoutData);
  const auto stove = std::ranges::find(Visit().Stoves, LayoutData->ClientUniqueId, &StoveData::UniqueIndex);
  return stove == Visit().Stoves.end() ? nullptr : *stove;
}

uint64_t CafeFurnitureSensorModel::GetTrayCuisineID() const {
  if (Visit().IsHome()) {
    const auto dishes =
        GameDataInfo::Inst().CafeInfo->CuisineData->GetTrayItemsByUid(LayoutData->ClientUniqueId);
    // Several dishes may lie on one counter; the first stands for them.
    return dishes.empty() ? 0 : dishes.front()->CuisineId();
  }
  // Visited trays are matched by ServerUniqueId, visited stoves by ClientUniqueId.
  const auto tray =
      std::ranges::find(Visit().Trays, LayoutData->ServerUniqueId, &TrayServiceData::UniqueIndex);
  return tray == Visit().Trays.end() ? 0 : tray->CuisineID;
}

bool CafeFurnitureSensorModel::GetHelpAble() const {
  const auto stove = Visit().IsHome() ? nullptr : GetStoveData();
  if (!stove || !stove->IsCookReserv()) return false;
  // Neighbours skip the check for today's help below.
  if (IsAtNeighbour()) return true;
  const CookData& cooking = *stove->NowCooking();
  // Today's help is looked up by the cooking, not by the stove, so a new dish on the same stove
  // can be helped again.
  return !cooking.IsCookEnd() &&
         !GameDataInfo::Inst().User->UserStatus.IsExistAndAssitedTodayInId(
             cooking.UniqueID, wire::SymbolDefine::Assistable::UserCookingsCookingHelp);
}

}  // namespace game
