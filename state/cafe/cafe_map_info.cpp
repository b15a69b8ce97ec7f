/*
 * Holds the placed pieces of a layout and two grids derived from them, one for carpets and one for
 * everything else. Each change to a piece's place or direction ends in Refresh, which rebuilds the
 * grids and the pairs of chairs and tables; placing, walking and depth queries read the result. To
 * find what must be saved, two maps are compared by the pieces' client ids.
 */
#include "state/cafe/cafe_map_info.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"

namespace state {
namespace {

using CafeDefine::FurnitureCategory;

// The result shares the pieces with the map and keeps their order.
template <typename Test>
FurnitureLayoutList Where(const FurnitureLayoutList& items, Test test) {
  FurnitureLayoutList found;
  std::copy_if(items.begin(), items.end(), std::back_inserter(found), test);
  return found;
}

}  // namespace

CafeMapInfo::CafeMapInfo(engine::Vec3 starting_point, std::shared_ptr<FurnitureInfo> furniture)
    : CafeMapGeometry(starting_point) {
  // The size must be set before the layout is taken over, since Refresh sizes the grids by it.
  floor_width = furniture->floor_width;
  floor_height = furniture->floor_height;
  UpdateLayoutFurnitureInfo(std::move(furniture));
}

CafeMapInfo CafeMapInfo::Clone() const {
  auto furniture = std::make_shared<FurnitureInfo>(*furniture_);
  furniture->furniture_layout.clear();
  // Taken from placed_ and not from the copied layout list: pieces added or removed on this map
  // change only placed_. Each piece is cloned, so that edits on one map don't show on the other.
  for (const auto& item : placed_) furniture->furniture_layout.push_back(item->Clone());
  CafeMapInfo copy(starting_point, std::move(furniture));
  copy.floor_id = floor_id;
  copy.wall_id = wall_id;
  // The constructor counts on from the pieces that are left. If piece 5 of 5 was removed, it would
  // give 5 again; the copied counter stays at 6.
  copy.next_id_ = next_id_;
  return copy;
}

void CafeMapInfo::Grow(int size) {
  const int by = size - floor_width;
  floor_width = floor_height = size;
  // New squares are added at the front, so every piece keeps its distance from the back walls.
  // From 6 to 8, a piece on the left wall at (6, 2) moves to (8, 4) and is still on the wall.
  for (const auto& item : placed_) item->place_point = item->place_point + Point{by, by};
  Refresh();
}

void CafeMapInfo::UpdateLayoutFurnitureInfo(std::shared_ptr<FurnitureInfo> furniture) {
  furniture_ = std::move(furniture);
  placed_ = furniture_->furniture_layout;
  floor_id = furniture_->floor_id;
  wall_id = furniture_->wall_id;
  // Ids start at 1 because PairChairs uses 0 for a piece without a partner.
  next_id_ = 1;
  for (const auto& item : placed_) next_id_ = std::max(next_id_, item->client_unique_id + 1);
  Refresh();
}

void CafeMapInfo::Refresh() {
  // The extra column and row are the back walls: a floor of 6 needs 49 cells. The cells hold plain
  // pointers into placed_, so they must be rebuilt whenever a piece is removed.
  squares_.assign((floor_width + 1) * (floor_height + 1), nullptr);
  carpets_ = squares_;
  for (const auto& item : placed_) {
    const bool carpet = item->category == FurnitureCategory::Carpet;
    // A carpet is entered only at its first square, any other piece at all squares that it covers.
    // Where pieces overlap, the later one in placed_ holds the cell.
    const Point last = carpet ? item->place_point : item->PlaceMaxPoint();
    for (int y = item->place_point.y; y <= last.y; ++y) {
      for (int x = item->place_point.x; x <= last.x; ++x) {
        if (Floor().HoldsWithWalls({x, y})) (carpet ? carpets_ : squares_)[Cell({x, y})] = item.get();
      }
    }
  }
  PairChairs();
}

void CafeMapInfo::PairChairs() {
  // Clears all pairs in a pass of its own; done in the loop below, it could wipe out a table's
  // pair that an earlier chair has just set.
  for (const auto& item : placed_) item->SetPairUniqueIndex(0);
  for (const auto& item : placed_) {
    if (item->category != FurnitureCategory::Chair) continue;
    FurnitureLayoutData* table = GetFurnitureAt(wire::rules::InFrontOf(item->place_point, item->direction));
    if (!table || table->category != FurnitureCategory::Table) continue;
    item->SetPairUniqueIndex(table->client_unique_id);
    // With several chairs at one table, each chair knows the table, but the table keeps only the
    // last chair.
    table->SetPairUniqueIndex(item->client_unique_id);
  }
}

// --- what stands there ---

FurnitureLayoutList CafeMapInfo::GetFurnitureLayoutList(CafeDefine::Location location) const {
  return Where(placed_, [&](const auto& item) { return item->location == location; });
}

FurnitureLayoutList CafeMapInfo::GetFurnitureLayoutList(FurnitureCategory category) const {
  return Where(placed_, [&](const auto& item) { return item->category == category; });
}

std::shared_ptr<FurnitureLayoutData> CafeMapInfo::GetFurnitureLayout(uint32_t unique_index) const {
  for (const auto& item : placed_) {
    if (item->client_unique_id == unique_index) return item;
  }
  return nullptr;
}

FurnitureLayoutData* CafeMapInfo::GetFurnitureAt(Point square, FurnitureCategory category) const {
  if (!Floor().HoldsWithWalls(square)) return nullptr;
  return (category == FurnitureCategory::Carpet ? carpets_ : squares_)[Cell(square)];
}

engine::Vec3 CafeMapInfo::GetSquarePosition(uint32_t unique_index) const {
  const auto item = GetFurnitureLayout(unique_index);
  // An unknown id gives the zero vector. For a piece that covers several squares this is the
  // centre of its first one.
  return item ? GetSquarePosition(item->place_point) : engine::Vec3{};
}

int CafeMapInfo::GetFurnitureDepth(const FurnitureLayoutData& item) const {
  const Point square = item.place_point;
  // Things stand on a carpet's far end, too.
  if (item.category == FurnitureCategory::Carpet) return GetFurnitureDepth(item.PlaceMaxPoint()) - 60;
  int depth = GetFurnitureDepth(square);
  // Pieces side by side have the same depth, unless one of them reaches behind the other.
  for (const Point behind : {Point{1, 0}, Point{0, 1}}) {
    const FurnitureLayoutData* other = GetFurnitureAt(square + behind);
    // True if the piece behind starts one square further to the front on the other axis. On a
    // floor of 6, a piece at (3, 3) and one that covers (4, 2) and (4, 3) both get 275; the first
    // is raised to 276 to be drawn in front. The recursion carries this along a row of such
    // pieces.
    if (other && other->place_point == square + behind - Point{behind.y, behind.x}) {
      depth = std::max(depth, GetFurnitureDepth(*other) + 1);
    }
  }
  return depth;
}

const FurnitureData* CafeMapInfo::GetFurniture(uint64_t furniture_id) const {
  return furniture_->GetFurnitureData(furniture_id);
}

const std::vector<FurnitureData>& CafeMapInfo::GetFurnitureList() const {
  return furniture_->furniture;
}

// --- placing ---

bool CafeMapInfo::CanPlace(uint32_t unique_index, FurnitureCategory category, Point square, int width_x,
                           int width_y) const {
  // The widths are those after turning, so Top is passed to keep them as they are.
  const wire::rules::Footprint place(square, Direction::Top, width_x, width_y);
  if (!Floor().Fits(category, place)) return false;
  if (category == FurnitureCategory::Floor || category == FurnitureCategory::Wall) return true;
  // Things on a wall may overlap at their ends.
  const Point last = category == FurnitureCategory::WallPaper ? square : place.last;
  for (int y = square.y; y <= last.y; ++y) {
    for (int x = square.x; x <= last.x; ++x) {
      const FurnitureLayoutData* there = GetFurnitureAt({x, y}, category);
      // A piece doesn't block itself, so it can be moved by one square onto part of its old place.
      if (there && there->client_unique_id != unique_index) return false;
    }
  }
  return true;
}

void CafeMapInfo::AddFurnitureLayout(std::shared_ptr<FurnitureLayoutData> layout_data) {
  const bool sale = layout_data->location == CafeDefine::Location::Sell;
  furniture_->CountPlaced(layout_data->furniture_id, sale);
  // Keeps the next id above that of a piece that came with its own. The place isn't tested here:
  // call CanPlace first.
  next_id_ = std::max(next_id_, layout_data->client_unique_id + 1);
  placed_.push_back(std::move(layout_data));
  Refresh();
}

bool CafeMapInfo::MoveFurniture(uint32_t unique_index, Point square, Direction direction) {
  const auto item = GetFurnitureLayout(unique_index);
  if (!item) return false;
  // Laid out from (0, 0), the last square plus one is the width after turning: a last square of
  // (0, 1) means widths 1 and 2. If the piece doesn't fit, it keeps both its place and its
  // direction.
  const wire::rules::Footprint there(Point{}, direction, item->base_width_x, item->base_width_y);
  if (!CanPlace(unique_index, item->category, square, there.last.x + 1, there.last.y + 1)) {
    return false;
  }
  item->place_point = square;
  item->direction = direction;
  Refresh();
  return true;
}

Direction CafeMapInfo::TurnFurniture(uint32_t unique_index) {
  const auto item = GetFurnitureLayout(unique_index);
  if (!item) return Direction::None;
  // A piece with equal widths covers the same squares in every direction and needs no test. Others
  // are tested with their widths swapped.
  if (item->WidthX() != item->WidthY() &&
      !CanPlace(unique_index, item->category, item->place_point, item->WidthY(), item->WidthX())) {
    return Direction::None;
  }
  item->direction = Direction{(static_cast<int>(item->direction) + 1) % 4};
  // Needed even if the covered squares stay the same, since a turned chair may face another table
  // or none.
  Refresh();
  return item->direction;
}

std::optional<CafeMapInfo::Removed> CafeMapInfo::RemoveFurnitureLayout(uint32_t unique_index) {
  const auto item = GetFurnitureLayout(unique_index);
  if (!item) return std::nullopt;
  // Noted for the caller, who learns which furniture was put away and whether it was one for sale.
  const Removed removed{item->furniture_id, item->location == CafeDefine::Location::Sell};
  furniture_->CountPutAway(removed.furniture_id, removed.is_sell);
  std::erase(placed_, item);
  // Must follow the removal at once: until then the grids still point to the piece, which may be
  // destroyed when the last shared pointer to it goes.
  Refresh();
  return removed;
}

void CafeMapInfo::SetFloorWall(FurnitureCategory category, uint64_t furniture_id) {
  if (category == FurnitureCategory::Floor) floor_id = furniture_id;
  if (category == FurnitureCategory::Wall) wall_id = furniture_id;
}

// --- chairs and tables ---

bool CafeMapInfo::HasTable(Point chair, Direction direction) const {
  const FurnitureLayoutData* item = GetFurnitureAt(wire::rules::InFrontOf(chair, direction));
  return item && item->category == FurnitureCategory::Table;
}

Direction CafeMapInfo::FaceTable(Point chair, Direction direction) const {
  // The present direction is tried first, so a chair that already faces a table doesn't turn. From
  // 3 the order is 3, 0, 1, 2; without any table the direction stays.
  for (int turn = 0; turn < 4; ++turn) {
    const Direction turned{(static_cast<int>(direction) + turn) % 4};
    if (HasTable(chair, turned)) return turned;
  }
  return direction;
}

void CafeMapInfo::SetInUse(uint32_t unique_index, bool is_in_use) {
  // No Refresh is needed: the grids point to this same piece, and IsPassable reads the flag from
  // it.
  if (const auto item = GetFurnitureLayout(unique_index)) item->is_in_use = is_in_use;
}

std::vector<Point> CafeMapInfo::GetAroundPlacePoint(bool is_four_direction, Point square, int width_x,
                                                    int width_y) {
  std::vector<Point> ring;
  for (int x = square.x - 1; x <= square.x + width_x; ++x) {
    for (int y = square.y - 1; y <= square.y + width_y; ++y) {
      const bool beside_x = x < square.x || x == square.x + width_x;
      const bool beside_y = y < square.y || y == square.y + width_y;
      // With four directions the corners are left out: a single square has 4 neighbours instead of
      // 8, a piece of 2 by 1 has 6 instead of 10. The ring may reach beyond the floor, so callers
      // must check the squares.
      if (is_four_direction ? beside_x != beside_y : beside_x || beside_y) ring.push_back({x, y});
    }
  }
  return ring;
}

// --- walking ---

bool CafeMapInfo::IsFreeSquare(Point square) const {
  // Carpets don't count as furniture here, since they are in the other grid.
  return Floor().Holds(square) && !GetFurnitureAt(square) && square != EntrancePoint() &&
         !Floor().IsShopWindow(square);
}

bool CafeMapInfo::IsOnFloor(int point_x, int point_y, bool is_force_passing) const {
  return is_force_passing || Floor().Holds({point_x, point_y});
}

bool CafeMapInfo::IsPassable(int point_x, int point_y, bool is_force_passing) const {
  // Comes first because forced passing doesn't open the shop window, though it does open
  // furniture.
  if (Floor().IsShopWindow({point_x, point_y})) return false;
  const FurnitureLayoutData* item = GetFurnitureAt({point_x, point_y});
  // A square outside the grid has no item and passes here too; IsOnFloor is the test for the
  // floor's edge.
  if (!item || item->is_passing || is_force_passing) return true;
  return item->category == FurnitureCategory::Chair && !item->is_in_use;
}

std::vector<Point> CafeMapInfo::GetFreeSquares() const {
  std::vector<Point> free;
  for (int y = 0; y < floor_height; ++y) {
    for (int x = 0; x < floor_width; ++x) {
      if (IsFreeSquare({x, y})) free.push_back({x, y});
    }
  }
  return free;
}

CafeMapInfo::Stand CafeMapInfo::GetStand(Point square) const {
  // What stands there is covered by who stands before it.
  constexpr Point kBehind[] = {{1, 0}, {0, 1}, {1, 1}, {2, 2}};
  const auto is_busy = [this](Point other) {
    const FurnitureLayoutData* item = GetFurnitureAt(other);
    return item &&
           (item->category == FurnitureCategory::Stove || item->category == FurnitureCategory::CateringTable);
  };
  // The square at (1, 1) from here lies straight above on the screen, where the head is drawn.
  // Pieces on the back walls don't count.
  const FurnitureLayoutData* at_head =
      Floor().Holds(square + Point{1, 1}) ? GetFurnitureAt(square + Point{1, 1}) : nullptr;
  // Tested before the rest, so a table at the head wins even if a stove is near.
  if (at_head && at_head->category == FurnitureCategory::Table) return Stand::BeforeTable;
  // Looks both ways, as somebody can cover a stove or be covered by one. For (2, 2), a stove at
  // (4, 4) or at (0, 0) gives InTheWay.
  const bool is_in_the_way = at_head || std::ranges::any_of(kBehind, [&](Point behind) {
                               return is_busy(square + behind) || is_busy(square - behind);
                             });
  return is_in_the_way ? Stand::InTheWay : Stand::Well;
}

std::vector<Point> CafeMapInfo::GetFreeNeighbours(Point square) const {
  std::vector<Point> free;
  // The two neighbours towards the front come first in the result.
  for (const Point step : {Point{-1, 0}, Point{0, -1}, Point{1, 0}, Point{0, 1}}) {
    if (IsFreeSquare(square + step)) free.push_back(square + step);
  }
  return free;
}

// --- what to save ---

FurnitureLayoutList CafeMapInfo::GetAddLayoutList(const CafeMapInfo& target_info) const {
  // This map is the state before, the target the one after. With pieces 1, 2, 3 here and 2, 3, 4
  // there, 4 is added, and GetDeleteLayoutList, which swaps the two maps, finds 1.
  return Where(target_info.placed_,
               [&](const auto& item) { return !GetFurnitureLayout(item->client_unique_id); });
}

FurnitureLayoutList CafeMapInfo::GetUpdateLayoutList(const CafeMapInfo& target_info) const {
  return Where(target_info.placed_, [&](const auto& item) {
    const auto before = GetFurnitureLayout(item->client_unique_id);
    // The maps must hold separate objects, as after Clone; a shared piece would be compared with
    // itself and never count as changed.
    return before && !before->IsSameAs(*item);
  });
}

FurnitureLayoutList CafeMapInfo::GetDeleteLayoutList(const CafeMapInfo& target_info) const {
  return target_info.GetAddLayoutList(*this);
}

bool CafeMapInfo::DiffersFrom(const CafeMapInfo& target_info) const {
  // The two ids are compared first, so the lists are built only if wall and floor are the same.
  return wall_id != target_info.wall_id || floor_id != target_info.floor_id ||
         !GetAddLayoutList(target_info).empty() || !GetUpdateLayoutList(target_info).empty() ||
         !GetDeleteLayoutList(target_info).empty();
}

}  // namespace state
