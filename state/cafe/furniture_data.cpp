/*
 * Turns master data and server records into the data of furniture kinds, placed pieces and owned
 * stock. The base constructor copies the master row, and the layout constructors then add
 * position, direction and ids, either from arguments or through UpdateData. A piece carries two
 * ids: client_unique_id is given by whoever creates it, while server_unique_id comes from a saved
 * record. Pairing state is set apart from this, through SetPairUniqueIndex. The stock counters
 * change with each piece placed or put away, and a shop line works on its own copy of them.
 */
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

namespace state {

using CafeDefine::FurnitureCategory;

// --- kinds ---

FurnitureBaseData::FurnitureBaseData(uint64_t furniture_id) : furniture_id(furniture_id) {
  const auto* row = master::Get<wire::Furniture>(furniture_id);
  // Without a master row only furniture_id is set, and the other fields keep their defaults.
  if (!row) return;
  name = row->_name;
  flavor_text = row->_flavor_text;
  rarity = row->_rarity;
  base_width_x = row->_width;
  base_width_y = row->_depth;
  height = row->_height;
  price_coin = row->_price_coin;
  price_gem = row->_price_gem;
  category = FurnitureCategory{row->_category};
  max_reservation = row->_stove_booking_num;
  // The master data holds these flags as numbers; anything above zero counts as set.
  is_stack = row->_pile_up_flag > 0;
  is_passing = row->_passing_flag > 0;
  is_no_exchange_ = row->_no_exchange_flag;
}

SpecialEfficacy FurnitureBaseData::Efficacy() const {
  // Asks for the effect on each call instead of caching it, so the result follows the event in
  // session. With no effect it is a default SpecialEfficacy.
  const auto* effect = GetEventEffect(furniture_id);
  return effect ? SpecialEfficacy::OfFurniture(*effect) : SpecialEfficacy();
}

const wire::FurnitureEffect* FurnitureBaseData::GetEventEffect(uint64_t furniture_id) {
  const auto running = GameDataInfo::Inst().event_point->GetInSessionData();
  // With no event in session there is nothing to search, so no kind has an effect.
  if (!running) return nullptr;
  for (const auto* row : master::All(&wire::EventFurnitureEffect::_event_id, running->event_id)) {
    // Each row of the event names an effect id, and the kind narrows it down to one effect. Rows
    // that don't fit this kind are passed over until one does.
    const auto* effect = master::First(&wire::FurnitureEffect::_id, row->_furniture_effect_id,
                                       &wire::FurnitureEffect::_furniture_id, furniture_id);
    if (effect) return effect;
  }
  return nullptr;
}

std::string FurnitureBaseData::GetAssetName(uint64_t furniture_id) {
  // The number has at least eight digits, filled up with zeros: 123 gives
  // "object/furniture00000123".
  return fmt::format("object/furniture{:08}", furniture_id);
}

// --- placed pieces ---

FurnitureLayoutData::FurnitureLayoutData(uint32_t client_unique_id, uint64_t furniture_id, Point square,
                                         CafeDefine::Location location, state::Direction direction)
    : FurnitureBaseData(furniture_id),
      client_unique_id(client_unique_id),
      place_point(square),
      location(location),
      direction(direction) {}

FurnitureLayoutData::FurnitureLayoutData(uint32_t client_unique_id, const wire::UserCafeFurniture& saved)
    : FurnitureBaseData(saved._furniture_id), client_unique_id(client_unique_id) {
  // UpdateData runs after the kind is loaded and fills in the rest, including is_available from
  // the saved flag.
  UpdateData(saved);
}

FurnitureLayoutData::FurnitureLayoutData(uint32_t client_unique_id, const wire::OtherCafeFurniture& saved)
    : FurnitureLayoutData(client_unique_id, saved._furniture_id, {saved._position_x, saved._position_y},
                          CafeDefine::Location::Cafe, state::Direction{saved._direction}) {
  // Set last, since the constructor used above is the one for unsaved pieces and leaves this id at
  // its default.
  server_unique_id = saved._id;
}

void FurnitureLayoutData::UpdateData(const wire::UserCafeFurniture& saved) {
  server_unique_id = saved._id;
  place_point = {saved._position_x, saved._position_y};
  location = CafeDefine::Location::Cafe;
  direction = state::Direction{saved._direction};
  is_available = saved._enabled_flag;
}

std::vector<Point> FurnitureLayoutData::GetAroundPlacePoint(bool is_four_direction) const {
  // Passes the widths as the piece is turned now, not the base widths, so the ring fits a piece
  // that faces sideways.
  return CafeMapInfo::GetAroundPlacePoint(is_four_direction, place_point, WidthX(), WidthY());
}

void FurnitureLayoutData::SetPairUniqueIndex(uint32_t pair_unique_index) {
  this->pair_unique_index = pair_unique_index;
  // Index 0 stands for no partner, so a real piece must not have client_unique_id 0.
  is_available = pair_unique_index != 0;
}

// Both ids are copied, so the clone still stands for the same saved piece. is_available survives
// although the partner is dropped, which means that it can be true while pair_unique_index is 0.
std::shared_ptr<FurnitureLayoutData> FurnitureLayoutData::Clone() const {
  auto copy = std::make_shared<FurnitureLayoutData>(*this);
  copy->pair_unique_index = 0;
  copy->is_in_use = false;
  return copy;
}

// The partner, is_in_use and server_unique_id are left out, so a clone compares equal to its
// source until one of them is changed.
bool FurnitureLayoutData::IsSameAs(const FurnitureLayoutData& data) const {
  return client_unique_id == data.client_unique_id && furniture_id == data.furniture_id &&
         place_point == data.place_point && location == data.location && direction == data.direction &&
         is_available == data.is_available;
}

// --- owned pieces ---

FurnitureData::FurnitureData(const wire::UserFurniture& furniture)
    : furniture_id(furniture._furniture_id),
      count(furniture._get_sum),
      layout_count(furniture._set_sum),
      is_new(furniture._new_flag) {}

// A kind placed without being owned, with count 0 and layout_count 1, gets sale_count 1 and so
// counts as still to be bought.
FurnitureData::FurnitureData(uint64_t furniture_id, int count, int layout_count, bool is_new)
    : furniture_id(furniture_id),
      count(count),
      layout_count(layout_count),
      sale_count(count < layout_count ? layout_count : 0),
      is_new(is_new) {}

// A piece still to be bought raises both counters, as sale_count is a part of layout_count; count
// itself doesn't change.
void FurnitureData::IncreaseLayoutCount(bool is_sale) {
  ++layout_count;
  if (is_sale) ++sale_count;
}

void FurnitureData::DecreaseLayoutCount(bool is_sale) {
  --layout_count;
  if (is_sale) --sale_count;
}

FurnitureShopData::FurnitureShopData(const wire::Furniture& furniture, const FurnitureData* owned,
                                     bool stock_new, bool shop_new)
    : category(FurnitureCategory{furniture._category}),
      price_coin(furniture._price_coin),
      price_gem(furniture._price_gem),
      owned(owned ? *owned : FurnitureData(furniture._id, 0, 0, false)),
      is_stock_new(stock_new),
      is_shop_new(shop_new) {}

// Other categories lose a free piece for each one placed: 3 owned and 2 placed leave 1. For floors
// and walls the owned count is returned as it is.
int FurnitureShopData::FreeCount() const {
  const bool look = category == FurnitureCategory::Floor || category == FurnitureCategory::Wall;
  return look ? owned.count : owned.FreeCount();
}

}  // namespace state
