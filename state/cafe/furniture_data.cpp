#include "state/cafe/furniture_data.h"

#include <fmt/format.h>

#include "state/cafe/cafe_map_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/others.h"
#include "wire/structures/user_cafe.h"

namespace game {

using CafeDefine::FurnitureCategory;

// --- kinds ---

FurnitureBaseData::FurnitureBaseData(uint64_t furnitureId) : FurnitureId(furnitureId) {
  const auto* row = master::Get<wire::Furniture>(furnitureId);
  if (!row) return;
  Name = row->_name;
  FlavorText = row->_flavor_text;
  Rarity = row->_rarity;
  BaseWidthX = row->_width;
  BaseWidthY = row->_depth;
  Height = row->_height;
  PriceCoin = row->_price_coin;
  PriceGem = row->_price_gem;
  Category = FurnitureCategory{row->_category};
  MaxReserv = row->_stove_booking_num;
  IsStack = row->_pile_up_flag > 0;
  IsPassing = row->_passing_flag > 0;
  is_no_exchange_ = row->_no_exchange_flag;
}

SpecialEfficacy FurnitureBaseData::Efficacy() const {
  const auto* effect = GetEventEffect(FurnitureId);
  return effect ? SpecialEfficacy::GetEfficaryFurnitureResult(*effect) : SpecialEfficacy();
}

const wire::FurnitureEffect* FurnitureBaseData::GetEventEffect(uint64_t furnitureId) {
  const auto running = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (!running) return nullptr;
  for (const auto* row : master::All(&wire::EventFurnitureEffect::_event_id, running->EventId)) {
    const auto* effect = master::First(&wire::FurnitureEffect::_id, row->_furniture_effect_id,
                                       &wire::FurnitureEffect::_furniture_id, furnitureId);
    if (effect) return effect;
  }
  return nullptr;
}

std::string FurnitureBaseData::GetAssetName(uint64_t furnitureId) {
  return fmt::format("object/furniture{:08}", furnitureId);
}

// --- placed pieces ---

FurnitureLayoutData::FurnitureLayoutData(uint32_t clientUId, uint64_t furnitureId, Point square,
                                         CafeDefine::Location location, game::Direction direction)
    : FurnitureBaseData(furnitureId),
      ClientUniqueId(clientUId),
      PlacePoint(square),
      Location(location),
      Direction(direction) {}

FurnitureLayoutData::FurnitureLayoutData(uint32_t clientUId, const wire::UserCafeFurniture& saved)
    : FurnitureBaseData(saved._furniture_id), ClientUniqueId(clientUId) {
  UpdateData(saved);
}

FurnitureLayoutData::FurnitureLayoutData(uint32_t clientUId, const wire::OtherCafeFurniture& saved)
    : FurnitureLayoutData(clientUId, saved._furniture_id, {saved._position_x, saved._position_y},
                          CafeDefine::Location::Cafe, game::Direction{saved._direction}) {
  ServerUniqueId = saved._id;
}

void FurnitureLayoutData::UpdateData(const wire::UserCafeFurniture& saved) {
  ServerUniqueId = saved._id;
  PlacePoint = {saved._position_x, saved._position_y};
  Location = CafeDefine::Location::Cafe;
  Direction = game::Direction{saved._direction};
  IsAvailable = saved._enabled_flag;
}

std::vector<Point> FurnitureLayoutData::GetAroundPlacePoint(bool isFourDirection) const {
  return CafeMapInfo::GetAroundPlacePoint(isFourDirection, PlacePoint, WidthX(), WidthY());
}

void FurnitureLayoutData::SetPairUniqueIndex(uint32_t pairUniqueIndex) {
  PairUniqueIndex = pairUniqueIndex;
  IsAvailable = pairUniqueIndex != 0;
}

std::shared_ptr<FurnitureLayoutData> FurnitureLayoutData::Clone() const {
  auto copy = std::make_shared<FurnitureLayoutData>(*this);
  copy->PairUniqueIndex = 0;
  copy->IsInUse = false;
  return copy;
}

bool FurnitureLayoutData::Conpare(const FurnitureLayoutData& data) const {
  return ClientUniqueId == data.ClientUniqueId && FurnitureId == data.FurnitureId &&
         PlacePoint == data.PlacePoint && Location == data.Location && Direction == data.Direction &&
         IsAvailable == data.IsAvailable;
}

// --- owned pieces ---

FurnitureData::FurnitureData(const wire::UserFurniture& furniture)
    : FurnitureId(furniture._furniture_id),
      Count(furniture._get_sum),
      LayoutCount(furniture._set_sum),
      IsNew(furniture._new_flag) {}

FurnitureData::FurnitureData(uint64_t furnitureId, int count, int layoutCount, bool isNew)
    : FurnitureId(furnitureId),
      Count(count),
      LayoutCount(layoutCount),
      SaleCount(count < layoutCount ? layoutCount : 0),
      IsNew(isNew) {}

void FurnitureData::IncreaseLayoutCount(bool isSale) {
  ++LayoutCount;
  if (isSale) ++SaleCount;
}

void FurnitureData::DecreaseLayoutCount(bool isSale) {
  --LayoutCount;
  if (isSale) --SaleCount;
}

FurnitureShopData::FurnitureShopData(const wire::Furniture& furniture, const FurnitureData* owned,
                                     bool stockNew, bool shopNew)
    : Category(FurnitureCategory{furniture._category}),
      PriceCoin(furniture._price_coin),
      PriceGem(furniture._price_gem),
      Owned(owned ? *owned : FurnitureData(furniture._id, 0, 0, false)),
      IsStockNew(stockNew),
      IsShopNew(shopNew) {}

int FurnitureShopData::LeastCount() const {
  const bool look = Category == FurnitureCategory::Floor || Category == FurnitureCategory::Wall;
  return look ? Owned.Count : Owned.LeastCount();
}

}  // namespace game
