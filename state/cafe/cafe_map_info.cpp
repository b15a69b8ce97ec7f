#include "state/cafe/cafe_map_info.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;

template <typename Test>
FurnitureLayoutList Where(const FurnitureLayoutList& items, Test test) {
  FurnitureLayoutList found;
  std::copy_if(items.begin(), items.end(), std::back_inserter(found), test);
  return found;
}

}  // namespace

CafeMapInfo::CafeMapInfo(Vec3 startingPoint, std::shared_ptr<FurnitureInfo> furniture)
    : CafeMapGeometry(startingPoint) {
  UserReleaseHorizontal = furniture->UserReleaseHorizontal;
  UserReleaseVertical = furniture->UserReleaseVertical;
  UpdateLayoutFurnitureInfo(std::move(furniture));
}

CafeMapInfo CafeMapInfo::Clone() const {
  auto furniture = std::make_shared<FurnitureInfo>(*furniture_);
  furniture->FurnitureLayout.clear();
  for (const auto& item : placed_) furniture->FurnitureLayout.push_back(item->Clone());
  CafeMapInfo copy(StartingPoint, std::move(furniture));
  copy.FloorId = FloorId;
  copy.WallId = WallId;
  copy.next_id_ = next_id_;
  return copy;
}

void CafeMapInfo::Grow(int size) {
  const int by = size - UserReleaseHorizontal;
  UserReleaseHorizontal = UserReleaseVertical = size;
  for (const auto& item : placed_) item->PlacePoint = item->PlacePoint + Point{by, by};
  Refresh();
}

void CafeMapInfo::UpdateLayoutFurnitureInfo(std::shared_ptr<FurnitureInfo> furniture) {
  furniture_ = std::move(furniture);
  placed_ = furniture_->FurnitureLayout;
  FloorId = furniture_->FloorId;
  WallId = furniture_->WallId;
  next_id_ = 1;
  for (const auto& item : placed_) next_id_ = std::max(next_id_, item->ClientUniqueId + 1);
  Refresh();
}

void CafeMapInfo::Refresh() {
  squares_.assign((UserReleaseHorizontal + 1) * (UserReleaseVertical + 1), nullptr);
  carpets_ = squares_;
  for (const auto& item : placed_) {
    const bool carpet = item->Category == FurnitureCategory::Carpet;
    const Point last = carpet ? item->PlacePoint : item->PlaceMaxPoint();
    for (int y = item->PlacePoint.y; y <= last.y; ++y) {
      for (int x = item->PlacePoint.x; x <= last.x; ++x) {
        if (Floor().HoldsWithWalls({x, y})) (carpet ? carpets_ : squares_)[Cell({x, y})] = item.get();
      }
    }
  }
  PairChairs();
}

void CafeMapInfo::PairChairs() {
  for (const auto& item : placed_) item->SetPairUniqueIndex(0);
  for (const auto& item : placed_) {
    if (item->Category != FurnitureCategory::Chair) continue;
    FurnitureLayoutData* table =
        GetLayoutMapByPoint(wire::rules::InFrontOf(item->PlacePoint, item->Direction));
    if (!table || table->Category != FurnitureCategory::Table) continue;
    item->SetPairUniqueIndex(table->ClientUniqueId);
    table->SetPairUniqueIndex(item->ClientUniqueId);
  }
}

// --- what stands there ---

FurnitureLayoutList CafeMapInfo::GetFurnitureLayoutList(CafeDefine::Location location) const {
  return Where(placed_, [&](const auto& item) { return item->Location == location; });
}

FurnitureLayoutList CafeMapInfo::GetFurnitureLayoutList(FurnitureCategory category) const {
  return Where(placed_, [&](const auto& item) { return item->Category == category; });
}

std::shared_ptr<FurnitureLayoutData> CafeMapInfo::GetFurnitureLayout(uint32_t uniqueIndex) const {
  for (const auto& item : placed_) {
    if (item->ClientUniqueId == uniqueIndex) return item;
  }
  return nullptr;
}

FurnitureLayoutData* CafeMapInfo::GetLayoutMapByPoint(Point square, FurnitureCategory category) const {
  if (!Floor().HoldsWithWalls(square)) return nullptr;
  return (category == FurnitureCategory::Carpet ? carpets_ : squares_)[Cell(square)];
}

Vec3 CafeMapInfo::GetSquarePosition(uint32_t uniqueIndex) const {
  const auto item = GetFurnitureLayout(uniqueIndex);
  return item ? GetSquarePosition(item->PlacePoint) : Vec3{};
}

int CafeMapInfo::GetFurnitureDepth(const FurnitureLayoutData& item) const {
  const Point square = item.PlacePoint;
  // Things stand on a carpet's far end, too.
  if (item.Category == FurnitureCategory::Carpet) return GetFurnitureDepth(item.PlaceMaxPoint()) - 60;
  int depth = GetFurnitureDepth(square);
  // Pieces side by side have the same depth, unless one of them reaches behind the other.
  for (const Point behind : {Point{1, 0}, Point{0, 1}}) {
    const FurnitureLayoutData* other = GetLayoutMapByPoint(square + behind);
    if (other && other->PlacePoint == square + behind - Point{behind.y, behind.x}) {
      depth = std::max(depth, GetFurnitureDepth(*other) + 1);
    }
  }
  return depth;
}

const FurnitureData* CafeMapInfo::GetFurniture(uint64_t furnitureId) const {
  return furniture_->GetFurnitureData(furnitureId);
}

const std::vector<FurnitureData>& CafeMapInfo::GetFurnitureList() const {
  return furniture_->Furniture;
}

// --- placing ---

bool CafeMapInfo::CheckEnabledPlacement(uint32_t uniqueIndex, FurnitureCategory category, Point square,
                                        int widthX, int widthY) const {
  const wire::rules::Footprint place(square, Direction::Top, widthX, widthY);
  if (!Floor().Fits(category, place)) return false;
  if (category == FurnitureCategory::Floor || category == FurnitureCategory::Wall) return true;
  // Things on a wall may overlap at their ends.
  const Point last = category == FurnitureCategory::WallPaper ? square : place.last;
  for (int y = square.y; y <= last.y; ++y) {
    for (int x = square.x; x <= last.x; ++x) {
      const FurnitureLayoutData* there = GetLayoutMapByPoint({x, y}, category);
      if (there && there->ClientUniqueId != uniqueIndex) return false;
    }
  }
  return true;
}

void CafeMapInfo::AddFurnitureLayout(std::shared_ptr<FurnitureLayoutData> layoutData) {
  const bool sale = layoutData->Location == CafeDefine::Location::Sell;
  furniture_->CountPlaced(layoutData->FurnitureId, sale);
  next_id_ = std::max(next_id_, layoutData->ClientUniqueId + 1);
  placed_.push_back(std::move(layoutData));
  Refresh();
}

bool CafeMapInfo::MoveFurniture(uint32_t uniqueIndex, Point square, Direction direction) {
  const auto item = GetFurnitureLayout(uniqueIndex);
  if (!item) return false;
  const wire::rules::Footprint there(Point{}, direction, item->BaseWidthX, item->BaseWidthY);
  if (!CheckEnabledPlacement(uniqueIndex, item->Category, square, there.last.x + 1, there.last.y + 1)) {
    return false;
  }
  item->PlacePoint = square;
  item->Direction = direction;
  Refresh();
  return true;
}

Direction CafeMapInfo::ChangeDirectionFurniture(uint32_t uniqueIndex) {
  const auto item = GetFurnitureLayout(uniqueIndex);
  if (!item) return Direction::None;
  if (item->WidthX() != item->WidthY() &&
      !CheckEnabledPlacement(uniqueIndex, item->Category, item->PlacePoint, item->WidthY(), item->WidthX())) {
    return Direction::None;
  }
  item->Direction = Direction{(static_cast<int>(item->Direction) + 1) % 4};
  Refresh();
  return item->Direction;
}

std::optional<CafeMapInfo::Removed> CafeMapInfo::RemoveFurnitureLayout(uint32_t uniqueIndex) {
  const auto item = GetFurnitureLayout(uniqueIndex);
  if (!item) return std::nullopt;
  const Removed removed{item->FurnitureId, item->Location == CafeDefine::Location::Sell};
  furniture_->CountPutAway(removed.furnitureId, removed.isSell);
  std::erase(placed_, item);
  Refresh();
  return removed;
}

void CafeMapInfo::SetFloorWall(FurnitureCategory category, uint64_t furnitureId) {
  if (category == FurnitureCategory::Floor) FloorId = furnitureId;
  if (category == FurnitureCategory::Wall) WallId = furnitureId;
}

// --- chairs and tables ---

bool CafeMapInfo::HasTable(Point chair, Direction direction) const {
  const FurnitureLayoutData* item = GetLayoutMapByPoint(wire::rules::InFrontOf(chair, direction));
  return item && item->Category == FurnitureCategory::Table;
}

Direction CafeMapInfo::FaceTable(Point chair, Direction direction) const {
  for (int turn = 0; turn < 4; ++turn) {
    const Direction turned{(static_cast<int>(direction) + turn) % 4};
    if (HasTable(chair, turned)) return turned;
  }
  return direction;
}

void CafeMapInfo::SetInUse(uint32_t uniqueIndex, bool isInUse) {
  if (const auto item = GetFurnitureLayout(uniqueIndex)) item->IsInUse = isInUse;
}

std::vector<Point> CafeMapInfo::GetAroundPlacePoint(bool isFourDirection, Point square, int widthX,
                                                    int widthY) {
  std::vector<Point> ring;
  for (int x = square.x - 1; x <= square.x + widthX; ++x) {
    for (int y = square.y - 1; y <= square.y + widthY; ++y) {
      const bool beside_x = x < square.x || x == square.x + widthX;
      const bool beside_y = y < square.y || y == square.y + widthY;
      if (isFourDirection ? beside_x != beside_y : beside_x || beside_y) ring.push_back({x, y});
    }
  }
  return ring;
}

// --- walking ---

bool CafeMapInfo::IsPlacableChara(Point square) const {
  return Floor().Holds(square) && !GetLayoutMapByPoint(square) && square != EntrancePoint() &&
         !Floor().IsShopWindow(square);
}

bool CafeMapInfo::CheckOverAreaPlacement(int pointX, int pointY, bool isForcePassing) const {
  return isForcePassing || Floor().Holds({pointX, pointY});
}

bool CafeMapInfo::CheckPassablePlacement(int pointX, int pointY, bool isForcePassing) const {
  if (Floor().IsShopWindow({pointX, pointY})) return false;
  const FurnitureLayoutData* item = GetLayoutMapByPoint({pointX, pointY});
  if (!item || item->IsPassing || isForcePassing) return true;
  return item->Category == FurnitureCategory::Chair && !item->IsInUse;
}

std::vector<Point> CafeMapInfo::CollectPosPlacableChara() const {
  std::vector<Point> free;
  for (int y = 0; y < UserReleaseVertical; ++y) {
    for (int x = 0; x < UserReleaseHorizontal; ++x) {
      if (IsPlacableChara({x, y})) free.push_back({x, y});
    }
  }
  return free;
}

bool CafeMapInfo::IsInTheWay(Point square) const {
  // What stands there is covered by who stands before it.
  constexpr Point kBehind[] = {{1, 0}, {0, 1}, {1, 1}, {2, 2}};
  const auto is_busy = [this](Point other) {
    const FurnitureLayoutData* item = GetLayoutMapByPoint(other);
    return item &&
           (item->Category == FurnitureCategory::Stove || item->Category == FurnitureCategory::CateringTable);
  };
  return (GetLayoutMapByPoint(square + Point{1, 1}) && Floor().Holds(square + Point{1, 1})) ||
         std::ranges::any_of(
             kBehind, [&](Point behind) { return is_busy(square + behind) || is_busy(square - behind); });
}

std::vector<Point> CafeMapInfo::ForceCollectNeiborMovableList(Point square) const {
  std::vector<Point> free;
  for (const Point step : {Point{-1, 0}, Point{0, -1}, Point{1, 0}, Point{0, 1}}) {
    if (IsPlacableChara(square + step)) free.push_back(square + step);
  }
  return free;
}

// --- what to save ---

FurnitureLayoutList CafeMapInfo::GetAddLayoutList(const CafeMapInfo& targetInfo) const {
  return Where(targetInfo.placed_,
               [&](const auto& item) { return !GetFurnitureLayout(item->ClientUniqueId); });
}

FurnitureLayoutList CafeMapInfo::GetUpdateLayoutList(const CafeMapInfo& targetInfo) const {
  return Where(targetInfo.placed_, [&](const auto& item) {
    const auto before = GetFurnitureLayout(item->ClientUniqueId);
    return before && !before->Conpare(*item);
  });
}

FurnitureLayoutList CafeMapInfo::GetDeleteLayoutList(const CafeMapInfo& targetInfo) const {
  return targetInfo.GetAddLayoutList(*this);
}

bool CafeMapInfo::Conpare(const CafeMapInfo& targetInfo) const {
  return WallId != targetInfo.WallId || FloorId != targetInfo.FloorId ||
         !GetAddLayoutList(targetInfo).empty() || !GetUpdateLayoutList(targetInfo).empty() ||
         !GetDeleteLayoutList(targetInfo).empty();
}

}  // namespace game
