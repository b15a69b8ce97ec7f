/*
 * Builds furniture kinds from master rows and placed pieces from server records, and keeps the
 * owned and placed counts of a kind. A piece inherits its kind, so its constructors fill the
 * kind's fields from the master data first and the piece's own state after that; Update can later
 * overwrite that state from a newer record. OwnedFurniture holds counters that follow pieces being
 * placed and put away, and FurnitureOffer takes a copy of them for one list line. Effects aren't
 * stored but looked up from the running event.
 */
#include "state/cafe/furniture.h"

#include <fmt/format.h>

#include <cstdint>

#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/others.h"
#include "wire/structures/user_cafe.h"

namespace state {

// --- kinds ---

FurnitureKind::FurnitureKind(wire::Id<wire::Furniture> furniture_id) : furniture_id(furniture_id) {
  const auto* row = master::Find<wire::Furniture>(furniture_id);
  // An unknown kind keeps the defaults: category None, no size, and rarity 1, which makes
  // IsNoExchange return true.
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
  is_stack = row->_pile_up_flag > 0;
  is_passing = row->_passing_flag > 0;
  is_no_exchange_ = row->_no_exchange_flag;
}

SpecialEfficacy FurnitureKind::Efficacy() const {
  const auto* effect = FindEventEffect(furniture_id);
  return effect ? SpecialEfficacy::OfFurniture(*effect) : SpecialEfficacy();
}

const wire::FurnitureEffect* FurnitureKind::FindEventEffect(wire::Id<wire::Furniture> furniture_id) {
  const auto running = ThePlayer().events->Running();
  if (!running) return nullptr;
  for (const auto* row : master::Where(&wire::EventFurnitureEffect::_event_id, running->event_id)) {
    // Effect id and kind must both match, so a row meant for another kind gives null and the
    // search goes on. The first match wins.
    const auto* effect = master::Find(&wire::FurnitureEffect::_id, row->_furniture_effect_id,
                                      &wire::FurnitureEffect::_furniture_id, furniture_id);
    if (effect) return effect;
  }
  return nullptr;
}

std::string FurnitureKind::GetAssetName(wire::Id<wire::Furniture> furniture_id) {
  // Pads the id with zeros to eight digits: 4000001 becomes "object/furniture04000001".
  return fmt::format("object/furniture{:08}", furniture_id);
}

// --- placed pieces ---

FurniturePiece::FurniturePiece(PieceId piece_id, wire::Id<wire::Furniture> furniture_id, Point square,
                               FurnitureSource source, state::Direction direction)
    : FurnitureKind(furniture_id),
      piece_id(piece_id),
      place_point(square),
      source(source),
      direction(direction) {}

FurniturePiece::FurniturePiece(PieceId piece_id, const wire::UserCafeFurniture& saved)
    : FurnitureKind(saved._furniture_id), piece_id(piece_id) {
  Update(saved);
}

FurniturePiece::FurniturePiece(PieceId piece_id, const wire::OtherCafeFurniture& saved)
    : FurniturePiece(piece_id, saved._furniture_id, {saved._position_x, saved._position_y},
                     FurnitureSource::Stock, state::Direction{saved._direction}) {
  // The id goes through a plain integer because saved_id is typed for UserCafeFurniture.
  // is_available stays false here, as no such flag is read from this record.
  saved_id = uint64_t{saved._id};
}

// Leaves piece_id, the partner and the kind's fields alone, so the record must be for the same
// kind of furniture.
void FurniturePiece::Update(const wire::UserCafeFurniture& saved) {
  saved_id = saved._id;
  place_point = {saved._position_x, saved._position_y};
  source = FurnitureSource::Stock;
  direction = state::Direction{saved._direction};
  is_available = saved._enabled_flag;
}

std::vector<Point> FurniturePiece::SquaresAround() const {
  // Widens the covered area by one square on each side and keeps only the border. A piece on (3,4)
  // and (4,4) gives the range (2,3) to (5,5): 12 squares less the 2 covered ones, so 10.
  const Point first = place_point - Point{1, 1}, last = PlaceMaxPoint() + Point{1, 1};
  std::vector<Point> ring;
  for (int x = first.x; x <= last.x; ++x) {
    for (int y = first.y; y <= last.y; ++y) {
      if (x == first.x || x == last.x || y == first.y || y == last.y) ring.push_back({x, y});
    }
  }
  return ring;
}

// Changes this side of the pair only; the caller has to set the other piece as well.
void FurniturePiece::SetPartner(PieceId partner) {
  partner_id = partner;
  is_available = partner != 0;
}

std::shared_ptr<FurniturePiece> FurniturePiece::Clone() const {
  auto copy = std::make_shared<FurniturePiece>(*this);
  // Cleared directly, because SetPartner(0) would also reset is_available.
  copy->partner_id = {};
  copy->is_in_use = false;
  return copy;
}

bool FurniturePiece::IsSameAs(const FurniturePiece& other) const {
  return piece_id == other.piece_id && furniture_id == other.furniture_id &&
         place_point == other.place_point && source == other.source && direction == other.direction &&
         is_available == other.is_available;
}

// --- owned pieces ---

OwnedFurniture::OwnedFurniture(const wire::UserFurniture& furniture)
    : furniture_id(furniture._furniture_id),
      count(furniture._get_sum),
      layout_count(furniture._set_sum),
      is_new(furniture._new_flag) {}

// With 0 owned and 1 placed, sale_count starts at 1; with 1 owned and 1 placed it starts at 0.
OwnedFurniture::OwnedFurniture(wire::Id<wire::Furniture> furniture_id, int count, int layout_count,
                               bool is_new)
    : furniture_id(furniture_id),
      count(count),
      layout_count(layout_count),
      sale_count(count < layout_count ? layout_count : 0),
      is_new(is_new) {}

void OwnedFurniture::CountPlaced(bool is_to_buy) {
  ++layout_count;
  if (is_to_buy) ++sale_count;
}

// Pass the same is_to_buy as when the piece was placed, or sale_count drifts. Nothing stops the
// counters at zero.
void OwnedFurniture::CountPutAway(bool is_to_buy) {
  --layout_count;
  if (is_to_buy) --sale_count;
}

FurnitureOffer::FurnitureOffer(const wire::Furniture& furniture, const OwnedFurniture* owned, bool stock_new,
                               bool shop_new)
    : category(FurnitureCategory{furniture._category}),
      price_coin(furniture._price_coin),
      price_gem(furniture._price_gem),
      owned(owned ? *owned : OwnedFurniture(furniture._id, 0, 0, false)),
      is_stock_new(stock_new),
      is_shop_new(shop_new) {}

int FurnitureOffer::FreeCount() const {
  // Floors and walls ignore layout_count: with 1 owned and 1 in use the result is still 1, where a
  // chair would give 0.
  const bool look = category == FurnitureCategory::Floor || category == FurnitureCategory::Wall;
  return look ? owned.count : owned.FreeCount();
}

}  // namespace state
