/*
 * Edits the café layout directly on map_ and keeps saved_, a copy of the last accepted state, for
 * comparing and undoing. A dragged piece goes through FindSpot, which works out square, direction
 * and error; Place then adds it without checking again. Costs aren't recorded along the way:
 * Purchases derives them from what stands on the map and what the player owns. Accept makes the
 * present records the new reference, and ResetFurniture returns to the old one.
 */
#include "state/cafe/layout_draft.h"

#include <algorithm>
#include <memory>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/stove.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"

namespace state {
namespace {

// Floors and walls cover the whole room, so one of a kind is enough.
bool IsLook(FurnitureCategory category) {
  return category == FurnitureCategory::Floor || category == FurnitureCategory::Wall;
}

bool IsForSale(const wire::Furniture& kind) {
  return kind._price_coin != 0 || kind._price_gem != 0;
}

// The event that a kind belongs to, or null.
const wire::EventFurniture* FestivalOf(const wire::Furniture& kind) {
  return master::Find(&wire::EventFurniture::_furniture_id, kind._id);
}

bool IsRunning(const wire::EventFurniture& festival) {
  return ThePlayer().schedule->IsInTime(festival._event_id, Schedulable::Events);
}

}  // namespace

// --- the list of furniture ---

void LayoutDraft::SelectSubTab(bool is_new, FurnitureCategory kind) {
  // Setting one filter clears the other. Tapping the same kind twice gives that kind and then
  // None; tapping "new" sets sub_tab to None and flips is_new.
  sub_tab = is_new || kind == sub_tab ? FurnitureCategory::None : kind;
  this->is_new = is_new && !this->is_new;
}

std::vector<FurnitureOffer> LayoutDraft::Offers() const {
  std::vector<FurnitureOffer> list;
  for (const auto& kind : ThePlayer().cafe->furniture->shop) {
    const OwnedFurniture* owned = map_.FindOwned(kind->_id);
    if (owned && owned->count == 0) owned = nullptr;  // it is placed, but not paid yet
    if (IsOffered(*kind, owned)) list.emplace_back(*kind, owned, owned && owned->is_new, !owned);
  }
  return list;
}

bool LayoutDraft::IsOffered(const wire::Furniture& kind, const OwnedFurniture* owned) const {
  const FurnitureCategory category{kind._category};
  const wire::EventFurniture* festival = FestivalOf(kind);
  const bool is_wanted = sub_tab == FurnitureCategory::None || sub_tab == category;
  switch (main_tab) {
    case FurnitureMainTab::Stock:
      // A floor or wall is listed even while it is in use, since its whole count matters; other
      // furniture needs a free piece. Here "new" reads the record's flag, while in the two shop
      // tabs it means not owned yet.
      return is_wanted && owned && (IsLook(category) ? owned->count : owned->FreeCount()) > 0 &&
             (!is_new || owned->is_new);
    case FurnitureMainTab::All:
      return is_wanted && IsForSale(kind) && !festival && (!is_new || !owned);
    case FurnitureMainTab::Limit:
      // sub_tab has no effect in this tab.
      return IsForSale(kind) && festival && IsRunning(*festival) && (!is_new || !owned);
  }
  return false;
}

std::optional<base::DateTime> LayoutDraft::FindLimitEnd() const {
  for (const auto& kind : ThePlayer().cafe->furniture->shop) {
    const wire::EventFurniture* festival = IsForSale(*kind) ? FestivalOf(*kind) : nullptr;
    if (festival && IsRunning(*festival))
      return ThePlayer().schedule->EndOf(festival->_event_id, Schedulable::Events);
  }
  return std::nullopt;
}

// --- changes ---

LayoutDraft::Spot LayoutDraft::FindSpot(const FurnitureKind& kind, PieceId piece_id, engine::Vec2 place,
                                        Direction direction) const {
  Spot spot{.direction = direction};
  if (kind.category == FurnitureCategory::WallPaper || kind.category == FurnitureCategory::Wall) {
    // Pieces on walls ignore the direction passed in: the side of starting_point.x decides, and a
    // place exactly on it counts as Top.
    spot.direction = place.x < map_.starting_point.x ? Direction::Right : Direction::Top;
    spot.square = map_.GetWallSquare(place);
  } else {
    const engine::Vec2 index = map_.ToSquares(place);
    spot.square = {static_cast<int>(index.x), static_cast<int>(index.y)};
  }
  // The chair turns after its square is known and before its footprint is measured, since
  // FaceTable needs the square and the footprint needs the direction.
  if (kind.category == FurnitureCategory::Chair) spot.direction = map_.FaceTable(spot.square, direction);

  // Laid out from the origin, the footprint's last square gives the size in this direction: last
  // (1, 0) means 2 by 1.
  const wire::rules::Footprint there({}, spot.direction, kind.base_width_x, kind.base_width_y);
  if (!map_.CanPlace(piece_id, kind.category, spot.square, there.last.x + 1, there.last.y + 1)) {
    spot.error = PlaceError::PutUnable;
  } else if (piece_id == 0 && !IsLook(kind.category)) {
    // Limits concern new pieces alone; a moved one is counted already, and a floor or wall
    // replaces another.
    spot.error = CheckLimits(kind.category);
  }
  return spot;
}

PlaceError LayoutDraft::CheckLimits(FurnitureCategory category) const {
  const Furnishings& limits = *ThePlayer().cafe->furniture;
  // The new piece isn't counted yet, hence >=: with a limit of 40, one more passes at 39 standing
  // and fails at 40. The total comes first, so a full room reports lack of space even if a limit
  // by level is reached too.
  if (std::ssize(map_.PlacedFurniture()) >= limits.max_layout_furniture) return PlaceError::PutUnableBySpace;
  const auto standing =
      std::ranges::count(map_.PlacedFurniture(), category, [](const auto& item) { return item->category; });
  if (category == FurnitureCategory::CateringTable && standing >= limits.max_layout_tray_service)
    return PlaceError::CateringTablePutUnableByLevel;
  if (category == FurnitureCategory::Stove && standing >= limits.max_layout_stove)
    return PlaceError::StovePutUnableByLevel;
  if (category == FurnitureCategory::Table && standing >= limits.max_layout_table)
    return PlaceError::TablePutUnableByLevel;
  return PlaceError::None;
}

void LayoutDraft::Place(const FurnitureKind& kind, const Spot& spot) {
  if (IsLook(kind.category)) return map_.SetFloorWall(kind.category, kind.furniture_id);
  const OwnedFurniture* owned = map_.FindOwned(kind.furniture_id);
  const bool is_in_stock = owned && owned->FreeCount() > 0;
  map_.AddPiece(std::make_shared<FurniturePiece>(map_.NextPieceId(), kind.furniture_id, spot.square,
                                                 is_in_stock ? FurnitureSource::Stock : FurnitureSource::Shop,
                                                 spot.direction));
}

bool LayoutDraft::HoldsDishes(const FurniturePiece& item) const {
  const Cafe& cafe = *ThePlayer().cafe;
  if (!cafe.dishes->GetTrayItemsOf(item.piece_id).empty()) return true;
  // Unsaved pieces have saved_id 0, so without the first test one could match another unsaved
  // stove.
  return item.saved_id != 0 && std::ranges::any_of(cafe.Stoves(), [&](const auto& stove) {
           return stove->saved_id == item.saved_id && stove->HasCookings();
         });
}

void LayoutDraft::Grow() {
  // Both maps grow together, because comparing and undoing need the same coordinates. floor_width
  // must hold the new width by now.
  map_.Grow(ThePlayer().cafe->furniture->floor_width);
  saved_.Grow(ThePlayer().cafe->furniture->floor_width);
}

// --- what must still be paid ---

std::vector<LayoutDraft::Purchase> LayoutDraft::Purchases() const {
  std::vector<Purchase> list;
  for (const auto& item : map_.PlacedFurniture()) {
    const auto known = std::ranges::find(list, item->furniture_id,
                                         [](const Purchase& line) { return line.furniture.furniture_id; });
    if (known != list.end()) {
      ++known->count;
    } else {
      const OwnedFurniture* owned = map_.FindOwned(item->furniture_id);
      // The first piece starts at 1 minus what is owned and each further one adds 1. With 2 owned
      // and 3 placed the count goes -1, 0, 1, so one is to be bought. Lines below 1 can go only
      // after the loop, since later pieces may still raise them.
      list.push_back({*item, 1 - (owned ? owned->count : 0)});
    }
  }
  std::erase_if(list, [](const Purchase& line) { return line.count < 1; });
  const auto add_look = [&](wire::Id<wire::Furniture> id, wire::Id<wire::Furniture> saved) {
    const OwnedFurniture* owned = map_.FindOwned(id);
    // The look of the last Accept costs nothing, even if no owned record backs it.
    if (id != saved && !(owned && owned->count > 0)) list.push_back({FurnitureKind(id), 1});
  };
  add_look(map_.wall_id, saved_.wall_id);
  add_look(map_.floor_id, saved_.floor_id);
  return list;
}

LayoutDraft::Cost LayoutDraft::TotalCost() const {
  Cost cost;
  if (Tutorials::Running<ChangeCafeLayoutStep>()) return cost;
  for (const auto& [furniture, count] : Purchases()) {
    cost.coin += int64_t{furniture.price_coin} * count;
    cost.gem += int64_t{furniture.price_gem} * count;
  }
  return cost;
}

// --- expansions of the floor ---

int LayoutDraft::ExpansionsLeft() {
  return std::max(ThePlayer().cafe->furniture->max_floor_width - ThePlayer().cafe->furniture->floor_width, 0);
}

int LayoutDraft::ExpansionPrice() {
  return ThePlayer().cafe->furniture->next_need_coins;
}

std::optional<int> LayoutDraft::LevelFor(PlaceError error) {
  // Selects the column of the level table that holds the limit; an error without a column of its
  // own falls to the floor space.
  const auto limit = error == PlaceError::TablePutUnableByLevel   ? &wire::Level::_cafe_table_limit
                     : error == PlaceError::StovePutUnableByLevel ? &wire::Level::_cafe_stove_limit
                     : error == PlaceError::CateringTablePutUnableByLevel
                         ? &wire::Level::_cafe_tray_service_limit
                         : &wire::Level::_add_cafe_space_limit;
  const int now = ThePlayer().user->status.cafe_level;
  const wire::Level* present = master::Find(&wire::Level::_level, now);
  for (const wire::Level& level : master::Table<wire::Level>()) {
    // The first level with a higher limit is the lowest one as long as the table is sorted by
    // level. If level 5 allows 3 tables and level 7 is the first with 4, the answer at level 5 is
    // 7.
    if (present && level.*limit > present->*limit) return level._level;
  }
  return std::nullopt;
}

// --- saving and undoing ---

void LayoutDraft::Accept() {
  map_.ReadAgain(ThePlayer().cafe->furniture);
  saved_ = map_.Clone();
}

void LayoutDraft::ResetFurniture() {
  // The records must take saved_ before Accept, which reads map_ back from them and then
  // overwrites saved_.
  ThePlayer().cafe->furniture->ResetFurniture(saved_);
  Accept();
}

}  // namespace state
