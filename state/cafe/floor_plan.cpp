/*
 * Answers what stands on each square from two grids, one for carpets and one for everything else,
 * which are derived from the list of placed pieces. Changes write to the piece records or to that
 * list, and then Refresh rebuilds both grids and pairs the chairs with their tables. The grids
 * hold plain pointers to records that the list keeps alive, so a change of position, direction or
 * list that skips Refresh leaves them stale or dangling. The records are shared with Furnishings,
 * but the list is a copy: a move shows up there at once, while added and removed pieces only
 * change its stock counts.
 */
#include "state/cafe/floor_plan.h"

#include <algorithm>
#include <utility>

#include "state/cafe/furnishings.h"

namespace state {
namespace {

template <typename Test>
FurniturePieces Where(const FurniturePieces& items, Test test) {
  FurniturePieces found;
  std::copy_if(items.begin(), items.end(), std::back_inserter(found), test);
  return found;
}

}  // namespace

// The size must be set before ReadAgain, which doesn't read it but calls Refresh, and that sizes
// the grids by it.
FloorPlan::FloorPlan(engine::Vec3 starting_point, std::shared_ptr<Furnishings> furniture)
    : CafeMapGeometry(starting_point) {
  floor_width = furniture->floor_width;
  floor_height = furniture->floor_height;
  ReadAgain(std::move(furniture));
}

// Clones the pieces in placed_, not those in the furnishings, because the two lists differ once
// something was added or removed. The constructor then resets the looks and the next id from the
// furnishings, so the current values are copied over afterwards. Edit mode isn't copied.
FloorPlan FloorPlan::Clone() const {
  auto furniture = std::make_shared<Furnishings>(*furniture_);
  furniture->pieces.clear();
  for (const auto& item : placed_) furniture->pieces.push_back(item->Clone());
  FloorPlan copy(starting_point, std::move(furniture));
  copy.floor_id = floor_id;
  copy.wall_id = wall_id;
  copy.next_id_ = next_id_;
  return copy;
}

// The shift is taken before the old width is overwritten. Growing from 8 to 10 moves a piece at
// (3, 4) to (5, 6).
void FloorPlan::Grow(int size) {
  const int by = size - floor_width;
  floor_width = floor_height = size;
  for (const auto& item : placed_) item->place_point = item->place_point + Point{by, by};
  Refresh();
}

// Numbering continues after the highest id in use: with pieces 1, 2 and 7 the next one is 8. Floor
// and wall come from the furnishings too, so a look chosen with SetFloorWall is lost unless it was
// stored there before.
void FloorPlan::ReadAgain(std::shared_ptr<Furnishings> furniture) {
  furniture_ = std::move(furniture);
  placed_ = furniture_->pieces;
  floor_id = furniture_->floor_id;
  wall_id = furniture_->wall_id;
  next_id_ = 1;
  for (const auto& item : placed_) next_id_ = std::max(next_id_, uint64_t{item->piece_id} + 1);
  Refresh();
}

void FloorPlan::Refresh() {
  // One more column and row than the floor has, for the back walls. A floor of 8 by 8 has 81
  // cells, and the square (8, 2) is cell 8 + 2 * 9 = 26.
  squares_.assign((floor_width + 1) * (floor_height + 1), nullptr);
  carpets_ = squares_;
  for (const auto& item : placed_) {
    const bool carpet = item->category == FurnitureCategory::Carpet;
    // A carpet is entered only at its place_point, other pieces on every square that they cover.
    const Point last = carpet ? item->place_point : item->PlaceMaxPoint();
    for (int y = item->place_point.y; y <= last.y; ++y) {
      for (int x = item->place_point.x; x <= last.x; ++x) {
        // The test keeps squares beyond the walls from being written outside the grid. Where two
        // pieces share a square, the one placed later wins.
        if (Floor().HoldsWithWalls({x, y})) (carpet ? carpets_ : squares_)[Cell({x, y})] = item.get();
      }
    }
  }
  PairChairs();
}

// Clears all partners first, as a moved chair or table would otherwise keep its old one; 0 means
// none, since ids start at 1. If several chairs face one table, each of them gets the table as its
// partner, but the table keeps only the chair that was placed last. Needs finished grids, so
// Refresh calls it at the end.
void FloorPlan::PairChairs() {
  for (const auto& item : placed_) item->SetPartner(0);
  for (const auto& item : placed_) {
    if (item->category != FurnitureCategory::Chair) continue;
    FurniturePiece* table = FindPieceAt(wire::rules::InFrontOf(item->place_point, item->direction));
    if (!table || table->category != FurnitureCategory::Table) continue;
    item->SetPartner(table->piece_id);
    table->SetPartner(item->piece_id);
  }
}

// --- what stands there ---

FurniturePieces FloorPlan::GetPieces(FurnitureSource source) const {
  return Where(placed_, [&](const auto& item) { return item->source == source; });
}

FurniturePieces FloorPlan::GetPieces(FurnitureCategory category) const {
  return Where(placed_, [&](const auto& item) { return item->category == category; });
}

std::shared_ptr<FurniturePiece> FloorPlan::FindPiece(PieceId piece_id) const {
  for (const auto& item : placed_) {
    if (item->piece_id == piece_id) return item;
  }
  return nullptr;
}

// The category only selects the grid and doesn't filter: asking for a Table can return a stove.
// Squares outside the floor and its back walls give null, so callers may pass neighbours without
// checking them.
FurniturePiece* FloorPlan::FindPieceAt(Point square, FurnitureCategory category) const {
  if (!Floor().HoldsWithWalls(square)) return nullptr;
  return (category == FurnitureCategory::Carpet ? carpets_ : squares_)[Cell(square)];
}

int FloorPlan::GetFurnitureDepth(const FurniturePiece& item) const {
  const Point square = item.place_point;
  // Other items can also be at the far end of a carpet.
  if (item.category == FurnitureCategory::Carpet) return GetFurnitureDepth(item.PlaceMaxPoint()) - 60;
  int depth = GetFurnitureDepth(square);
  // Pieces side by side have the same depth, unless one of them reaches behind the other.
  for (const Point behind : {Point{1, 0}, Point{0, 1}}) {
    const FurniturePiece* other = FindPieceAt(square + behind);
    // True if the neighbour begins one square further along the other axis and reaches back beside
    // this piece. For a piece at (3, 4), that is one that covers (4, 4) and begins at (4, 3), or
    // one that covers (3, 5) and begins at (2, 5). The recursion can't return here, because the
    // square between the two pieces belongs to the neighbour alone.
    if (other && other->place_point == square + behind - Point{behind.y, behind.x}) {
      depth = std::max(depth, GetFurnitureDepth(*other) + 1);
    }
  }
  return depth;
}

const OwnedFurniture* FloorPlan::FindOwned(wire::Id<wire::Furniture> kind) const {
  return furniture_->FindOwned(kind);
}

const std::vector<OwnedFurniture>& FloorPlan::GetOwned() const {
  return furniture_->stock;
}

// --- placing ---

bool FloorPlan::CanPlace(PieceId piece_id, FurnitureCategory category, Point square, int width_x,
                         int width_y) const {
  // The widths are those of the piece as it will lie, already turned by the caller, hence the
  // fixed direction.
  const wire::rules::Footprint place(square, Direction::Top, width_x, width_y);
  if (!Floor().Fits(category, place)) return false;
  // Floor and wall looks occupy no squares, so nothing can be in their way.
  if (category == FurnitureCategory::Floor || category == FurnitureCategory::Wall) return true;
  // Wall items may overlap at their ends.
  const Point last = category == FurnitureCategory::WallPaper ? square : place.last;
  for (int y = square.y; y <= last.y; ++y) {
    for (int x = square.x; x <= last.x; ++x) {
      const FurniturePiece* there = FindPieceAt({x, y}, category);
      if (there && there->piece_id != piece_id) return false;
    }
  }
  return true;
}

// Reads everything it needs from the piece before moving the pointer into the list. Raising
// next_id_ keeps NextPieceId clear of this piece's number, whoever chose it.
void FloorPlan::AddPiece(std::shared_ptr<FurniturePiece> piece) {
  const bool sale = piece->source == FurnitureSource::Shop;
  furniture_->CountPlaced(piece->furniture_id, sale);
  next_id_ = std::max(next_id_, uint64_t{piece->piece_id} + 1);
  placed_.push_back(std::move(piece));
  Refresh();
}

bool FloorPlan::MovePiece(PieceId piece_id, Point square, Direction direction) {
  const auto item = FindPiece(piece_id);
  if (!item) return false;
  // A footprint laid at (0, 0) gives the turned widths: if its last square is (0, 1), the piece is
  // 1 wide and 2 deep.
  const wire::rules::Footprint there(Point{}, direction, item->base_width_x, item->base_width_y);
  if (!CanPlace(piece_id, item->category, square, there.last.x + 1, there.last.y + 1)) {
    return false;
  }
  item->place_point = square;
  item->direction = direction;
  Refresh();
  return true;
}

Direction FloorPlan::TurnPiece(PieceId piece_id) {
  const auto item = FindPiece(piece_id);
  if (!item) return Direction::None;
  // A piece with equal widths covers the same squares after the turn, so only others need the
  // check, with their widths swapped.
  if (item->WidthX() != item->WidthY() &&
      !CanPlace(piece_id, item->category, item->place_point, item->WidthY(), item->WidthX())) {
    return Direction::None;
  }
  // The four directions follow each other in a circle, so 3 is followed by 0.
  item->direction = Direction{(static_cast<int>(item->direction) + 1) % 4};
  Refresh();
  return item->direction;
}

std::optional<FloorPlan::Removed> FloorPlan::RemovePiece(PieceId piece_id) {
  // This pointer keeps the record alive while the list lets go of it, until Refresh has dropped it
  // from the grids.
  const auto item = FindPiece(piece_id);
  if (!item) return std::nullopt;
  const Removed removed{item->furniture_id, item->source == FurnitureSource::Shop};
  furniture_->CountPutAway(removed.furniture_id, removed.is_unpaid);
  std::erase(placed_, item);
  Refresh();
  return removed;
}

// Changes only this plan; the furnishings keep the old look. Other categories are ignored.
void FloorPlan::SetFloorWall(FurnitureCategory category, wire::Id<wire::Furniture> furniture_id) {
  if (category == FurnitureCategory::Floor) floor_id = furniture_id;
  if (category == FurnitureCategory::Wall) wall_id = furniture_id;
}

// --- chairs and tables ---

bool FloorPlan::HasTable(Point chair, Direction direction) const {
  const FurniturePiece* item = FindPieceAt(wire::rules::InFrontOf(chair, direction));
  return item && item->category == FurnitureCategory::Table;
}

Direction FloorPlan::FaceTable(Point chair, Direction direction) const {
  // The present direction comes first, so a chair that already faces a table doesn't turn. With
  // tables on several other sides, this order decides.
  for (const Direction turned :
       {direction, Direction::Right, Direction::Bottom, Direction::Top, Direction::Left}) {
    if (HasTable(chair, turned)) return turned;
  }
  return direction;
}

void FloorPlan::SetInUse(PieceId piece_id, bool is_in_use) {
  if (const auto item = FindPiece(piece_id)) item->is_in_use = is_in_use;
}

// --- walking ---

bool FloorPlan::IsFreeSquare(Point square) const {
  // Stricter than IsPassable: a free chair or a piece to walk over makes a square unfit for
  // standing, though a path may cross it.
  return Floor().Holds(square) && !FindPieceAt(square) && square != EntrancePoint() &&
         !Floor().IsShopWindow(square);
}

bool FloorPlan::IsPassable(Point square) const {
  if (!Floor().Holds(square) || Floor().IsShopWindow(square)) return false;
  const FurniturePiece* item = FindPieceAt(square);
  return !item || item->is_passing || (item->category == FurnitureCategory::Chair && !item->is_in_use);
}

std::vector<Point> FloorPlan::GetFreeSquares() const {
  std::vector<Point> free;
  for (int y = 0; y < floor_height; ++y) {
    for (int x = 0; x < floor_width; ++x) {
      if (IsFreeSquare({x, y})) free.push_back({x, y});
    }
  }
  return free;
}

FloorPlan::Stand FloorPlan::GetStand(Point square) const {
  // The squares behind a character, which it covers.
  constexpr Point kBehind[] = {{1, 0}, {0, 1}, {1, 1}, {2, 2}};
  const auto is_busy = [this](Point other) {
    const FurniturePiece* item = FindPieceAt(other);
    return item &&
           (item->category == FurnitureCategory::Stove || item->category == FurnitureCategory::CateringTable);
  };
  // Only squares of the floor count here, so an item on the back wall isn't taken for furniture
  // behind the head.
  const FurniturePiece* at_head =
      Floor().Holds(square + Point{1, 1}) ? FindPieceAt(square + Point{1, 1}) : nullptr;
  if (at_head && at_head->category == FurnitureCategory::Table) return Stand::BeforeTable;
  // The stoves and counters are looked for on both sides. For (4, 4) these are (5, 4), (4, 5), (5,
  // 5) and (6, 6) behind, and (3, 4), (4, 3), (3, 3) and (2, 2) in front.
  const bool is_in_the_way = at_head || std::ranges::any_of(kBehind, [&](Point behind) {
                               return is_busy(square + behind) || is_busy(square - behind);
                             });
  return is_in_the_way ? Stand::InTheWay : Stand::Well;
}

std::vector<Point> FloorPlan::GetFreeNeighbours(Point square) const {
  std::vector<Point> free;
  for (const Point step : {Point{-1, 0}, Point{0, -1}, Point{1, 0}, Point{0, 1}}) {
    if (IsFreeSquare(square + step)) free.push_back(square + step);
  }
  return free;
}

// --- changes to save ---

FurniturePieces FloorPlan::AddedIn(const FloorPlan& now) const {
  // Pieces are matched by id alone. This works between a clone and the plan it was made from, as
  // removed ids aren't given out again, but not across ReadAgain, which starts the numbering anew.
  return Where(now.placed_, [&](const auto& item) { return !FindPiece(item->piece_id); });
}

FurniturePieces FloorPlan::ChangedIn(const FloorPlan& now) const {
  // Returns the current records, not the old ones. New pieces have no earlier record and are left
  // to AddedIn.
  return Where(now.placed_, [&](const auto& item) {
    const auto before = FindPiece(item->piece_id);
    return before && !before->IsSameAs(*item);
  });
}

FurniturePieces FloorPlan::MissingIn(const FloorPlan& now) const {
  // The same search with the roles swapped, so the result holds the records of the old layout.
  return now.AddedIn(*this);
}

bool FloorPlan::DiffersFrom(const FloorPlan& now) const {
  return wall_id != now.wall_id || floor_id != now.floor_id || !AddedIn(now).empty() ||
         !ChangedIn(now).empty() || !MissingIn(now).empty();
}

}  // namespace state
