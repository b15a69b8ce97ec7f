#include "state/cafe/furniture_info.h"

#include <algorithm>

#include "state/cafe/cafe_map_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;

auto* FindOwned(auto& owned, uint64_t furnitureId) {
  const auto found = std::ranges::find(owned, furnitureId, &FurnitureData::FurnitureId);
  return found == owned.end() ? nullptr : &*found;
}

int CountPaired(const FurnitureLayoutList& items, FurnitureCategory category) {
  return static_cast<int>(std::ranges::count_if(
      items, [&](const auto& item) { return item->Category == category && item->IsAvailable; }));
}

bool IsChair(const wire::CafeFurnitureDefault& row) {
  return FurnitureInfo::FurnitureIdToCategory(row._furniture_id) == FurnitureCategory::Chair;
}

// Calls `take` with each piece of a new café and its number from 1. The last chair is the one that the player
// places in the first steps.
void EachDefault(bool withChair, auto take) {
  const auto rows = master::Table<wire::CafeFurnitureDefault>();
  size_t chair = rows.size();
  for (size_t i = 0; i < rows.size(); ++i) {
    if (IsChair(rows[i])) chair = i;
  }
  for (size_t i = 0; i < rows.size(); ++i) {
    if (withChair || i != chair) take(static_cast<uint32_t>(i + 1), rows[i]);
  }
}

}  // namespace

FurnitureInfo::FurnitureInfo(int size, uint64_t floorId, uint64_t wallId, FurnitureLayoutList items)
    : UserReleaseHorizontal(size),
      UserReleaseVertical(size),
      FloorId(floorId),
      WallId(wallId),
      FurnitureLayout(std::move(items)) {}

// --- replies ---

void FurnitureInfo::UpdateData(const wire::User& user) {
  const auto* space = master::First(&wire::AddCafeSpace::_count, user._add_cafe_space_count);
  const auto* level = master::Get<wire::Level>(user._lv);
  if (!space || !level) return;
  UserReleaseHorizontal = UserReleaseVertical = space->_spaces_num;
  MaxHorizontal = MaxVertical =
      space->_spaces_num + level->_add_cafe_space_limit - user._add_cafe_space_count;
  NextNeedCoins = space->_next_need_coin;
  MaxLayoutFurniture = space->_cafe_furniture_limit;
  MaxLayoutTable = level->_cafe_table_limit;
  MaxLayoutStove = level->_cafe_stove_limit;
  MaxLayoutTrayService = level->_cafe_tray_service_limit;
}

void FurnitureInfo::UpdateDataFloorAndWall(const wire::UserCafe& cafe) {
  FloorId = cafe._floor_furniture_id;
  WallId = cafe._wall_furniture_id;
}

void FurnitureInfo::UpdateData(const wire::List<wire::UserCafeFurniture>& userCafes, bool isAllUpdate) {
  if (!userCafes) return;
  if (isAllUpdate) FurnitureLayout.clear();
  uint32_t next = FurnitureLayout.empty() ? 1 : FurnitureLayout.back()->ClientUniqueId + 1;
  for (const auto& saved : userCafes) {
    if (const auto known = GetFurnitureLayoutData(saved->_id)) {
      known->UpdateData(*saved);
    } else {
      FurnitureLayout.push_back(std::make_shared<FurnitureLayoutData>(next++, *saved));
    }
  }
}

void FurnitureInfo::UpdateData(const wire::List<wire::UserFurniture>& userFurnitures, bool isAllUpdate) {
  if (!userFurnitures) return;
  if (isAllUpdate) Furniture.clear();
  for (const auto& owned : userFurnitures) UpdateData(*owned);
}

void FurnitureInfo::UpdateData(const wire::UserFurniture& userFurniture) {
  const FurnitureData data(userFurniture);
  if (FurnitureData* known = FindOwned(Furniture, data.FurnitureId)) {
    *known = data;
  } else {
    Furniture.push_back(data);
  }
}

void FurnitureInfo::UpdateShopData(const wire::List<wire::Furniture>& furnitureShop) {
  FurnitureShop = furnitureShop.Elements();
}

// --- on this side ---

void FurnitureInfo::CountPlaced(uint64_t furnitureId, bool isSale) {
  if (FurnitureData* known = FindOwned(Furniture, furnitureId)) {
    known->IncreaseLayoutCount(isSale);
  } else {
    Furniture.emplace_back(furnitureId, 0, 1, false);
  }
}

void FurnitureInfo::CountPutAway(uint64_t furnitureId, bool isSale) {
  FurnitureData* known = FindOwned(Furniture, furnitureId);
  if (!known) return;
  known->DecreaseLayoutCount(isSale);
  if (known->IsDelete()) Furniture.erase(Furniture.begin() + (known - Furniture.data()));
}

void FurnitureInfo::ResetFurniture(const CafeMapInfo& info) {
  Furniture = info.GetFurnitureList();
  FurnitureLayout = info.GetFurnitureLayoutList(CafeDefine::Location::Cafe);
}

// --- the first steps ---

void FurnitureInfo::TutorialUpdateDataFloorAndWall() {
  for (const auto& row : master::Table<wire::CafeDefault>()) {
    FloorId = row._floor_funiture_id;
    WallId = row._wall_funiture_id;
    return;
  }
}

void FurnitureInfo::TutorialUpdateData(bool withChair) {
  Furniture.clear();
  EachDefault(withChair, [this](uint32_t, const wire::CafeFurnitureDefault& row) {
    Furniture.emplace_back(row._furniture_id, 1, 1, true);
  });
}

void FurnitureInfo::TutorialUpdateDeploy(bool withChair) {
  FurnitureLayout.clear();
  EachDefault(withChair, [this](uint32_t number, const wire::CafeFurnitureDefault& row) {
    FurnitureLayout.push_back(std::make_shared<FurnitureLayoutData>(
        number, row._furniture_id, Point{row._position_x, row._position_y}, CafeDefine::Location::Cafe,
        Direction{row._direction}));
  });
}

void FurnitureInfo::TutorialUpdateDataShop() {
  FurnitureShop.clear();
  for (const auto& row : master::Table<wire::CafeFurnitureDefault>()) {
    if (!IsChair(row)) continue;
    FurnitureShop.push_back(
        std::make_shared<wire::Furniture>(*master::Get<wire::Furniture>(row._furniture_id)));
    return;
  }
}

// --- questions ---

const FurnitureData* FurnitureInfo::GetFurnitureData(uint64_t furnitureId) const {
  return FindOwned(Furniture, furnitureId);
}

std::shared_ptr<FurnitureLayoutData> FurnitureInfo::GetFurnitureLayoutData(uint64_t serverUniqueId) const {
  const auto found = std::ranges::find(FurnitureLayout, serverUniqueId,
                                       [](const auto& item) { return item->ServerUniqueId; });
  return found == FurnitureLayout.end() ? nullptr : *found;
}

uint64_t FurnitureInfo::GetServerUniqueId(uint32_t clientUniqueId) const {
  const auto found = std::ranges::find(FurnitureLayout, clientUniqueId,
                                       [](const auto& item) { return item->ClientUniqueId; });
  return found == FurnitureLayout.end() ? 0 : (*found)->ServerUniqueId;
}

int FurnitureInfo::CountChairValid() const {
  return CountPaired(FurnitureLayout, FurnitureCategory::Chair);
}

int FurnitureInfo::CountTableValid() const {
  return CountPaired(FurnitureLayout, FurnitureCategory::Table);
}

SpecialEfficacy FurnitureInfo::CreateEfficacy() const {
  SpecialEfficacy sum;
  for (const auto& item : FurnitureLayout) sum = sum + item->Efficacy();
  return sum;
}

CafeDefine::FurnitureCategory FurnitureInfo::FurnitureIdToCategory(uint64_t id) {
  const auto* row = id == 0 ? nullptr : master::Get<wire::Furniture>(id);
  return row ? FurnitureCategory{row->_category} : FurnitureCategory::None;
}

}  // namespace game
