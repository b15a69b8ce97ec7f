/*
 * Keeps the state of one café: its size and limits, the kinds owned, the pieces placed and the
 * shop's offers. Server replies replace or merge these lists, local edits adjust the owned counts,
 * and ResetFurniture takes both lists back from a map. The tutorial methods fill the same fields
 * from default tables instead of a reply. The owned counts and the placed pieces are separate
 * lists, so a caller that changes one must keep the other in step. The queries read these lists
 * without changing them.
 */
#include "state/cafe/furniture_info.h"

#include <algorithm>

#include "state/cafe/cafe_map_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace state {
namespace {

using CafeDefine::FurnitureCategory;

// Returns a pointer into the vector, const if the vector is. Adding or erasing a record can leave
// it dangling, so use it before either.
auto* FindOwned(auto& owned, wire::Id<wire::Furniture> furniture_id) {
  const auto found = std::ranges::find(owned, furniture_id, &OwnedFurniture::furniture_id);
  return found == owned.end() ? nullptr : &*found;
}

int CountPaired(const FurniturePieces& items, FurnitureCategory category) {
  return static_cast<int>(std::ranges::count_if(
      items, [&](const auto& item) { return item->category == category && item->is_available; }));
}

bool IsChair(const wire::CafeFurnitureDefault& row) {
  return FurnitureInfo::CategoryOf(row._furniture_id) == FurnitureCategory::Chair;
}

// Calls `take` with each piece of a new café, numbered from 1. The last chair is the one that the player
// places in the first tutorial.
void EachDefault(bool with_chair, auto take) {
  const auto rows = master::Table<wire::CafeFurnitureDefault>();
  // Starts one past the last index, so that without a chair in the table no row is skipped. The
  // loop overwrites it at each chair and ends with the last one.
  size_t chair = rows.size();
  for (size_t i = 0; i < rows.size(); ++i) {
    if (IsChair(rows[i])) chair = i;
  }
  for (size_t i = 0; i < rows.size(); ++i) {
    // The number comes from the row's place in the table, not from a running count. If the third
    // of four rows is held back, the others are still 1, 2 and 4, so a piece has the same number
    // with and without the chair.
    if (with_chair || i != chair) take(static_cast<PieceId>(i + 1), rows[i]);
  }
}

}  // namespace

FurnitureInfo::FurnitureInfo(int size, wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
                             FurniturePieces items)
    : floor_width(size),
      floor_height(size),
      floor_id(floor_id),
      wall_id(wall_id),
      furniture_layout(std::move(items)) {}

// --- replies ---

void FurnitureInfo::UpdateData(const wire::User& user) {
  const auto* space = master::First(&wire::AddCafeSpace::_count, user._add_cafe_space_count);
  const auto* level = master::Get<wire::Level>(user._lv);
  // Nothing is written unless both rows are found, so size and limits don't end up half updated.
  if (!space || !level) return;
  floor_width = floor_height = space->_spaces_num;
  // Adds one square a side for each expansion that the level still allows. With 10 squares now, a
  // limit of 6 and 2 expansions done, the maximum is 10 + 6 - 2 = 14.
  max_floor_width = max_floor_height =
      space->_spaces_num + level->_add_cafe_space_limit - user._add_cafe_space_count;
  next_need_coins = space->_next_need_coin;
  max_layout_furniture = space->_cafe_furniture_limit;
  max_layout_table = level->_cafe_table_limit;
  max_layout_stove = level->_cafe_stove_limit;
  max_layout_tray_service = level->_cafe_tray_service_limit;
}

void FurnitureInfo::UpdateDataFloorAndWall(const wire::UserCafe& cafe) {
  floor_id = cafe._floor_furniture_id;
  wall_id = cafe._wall_furniture_id;
}

void FurnitureInfo::ReplacePieces(const wire::List<wire::UserCafeFurniture>& pieces) {
  // A list that tests false leaves the current layout as it is.
  if (!pieces) return;
  // Must come before the loop, which numbers pieces by the size of the list: the first gets 1, and
  // 0 stays free for "no partner". The pieces are new objects, so pointers and numbers from before
  // no longer belong to this layout.
  furniture_layout.clear();
  for (const auto& saved : pieces)
    furniture_layout.push_back(std::make_shared<FurniturePiece>(furniture_layout.size() + 1, *saved));
}

void FurnitureInfo::ReplaceOwned(const wire::List<wire::UserFurniture>& owned) {
  if (owned) furniture.clear();
  MergeOwned(owned);
}

// A known kind is overwritten as a whole, which also sets its sale_count back to 0; kinds not in
// the list stay as they are.
void FurnitureInfo::MergeOwned(const wire::List<wire::UserFurniture>& owned) {
  for (const auto& row : owned) {
    const OwnedFurniture data(*row);
    if (OwnedFurniture* known = FindOwned(furniture, data.furniture_id)) {
      *known = data;
    } else {
      furniture.push_back(data);
    }
  }
}

void FurnitureInfo::UpdateShopData(const wire::List<wire::Furniture>& furniture_shop) {
  this->furniture_shop = furniture_shop.Elements();
}

// --- local changes ---

void FurnitureInfo::CountPlaced(wire::Id<wire::Furniture> furniture_id, bool is_to_buy) {
  if (OwnedFurniture* known = FindOwned(furniture, furniture_id)) {
    known->CountPlaced(is_to_buy);
  } else {
    // A kind without a record starts with 0 owned and 1 placed, which the constructor turns into a
    // sale_count of 1.
    furniture.emplace_back(furniture_id, 0, 1, false);
  }
}

void FurnitureInfo::CountPutAway(wire::Id<wire::Furniture> furniture_id, bool is_to_buy) {
  OwnedFurniture* known = FindOwned(furniture, furniture_id);
  if (!known) return;
  known->CountPutAway(is_to_buy);
  // Drops the record once nothing is owned or about to be bought, such as a lone unpaid piece that
  // is put away again. The pointer's distance from the start gives the index, and the pointer is
  // invalid afterwards.
  if (known->IsGone()) furniture.erase(furniture.begin() + (known - furniture.data()));
}

void FurnitureInfo::ResetFurniture(const CafeMapInfo& info) {
  // Both lists are taken from the same map, so that the counts fit the pieces.
  furniture = info.GetOwned();
  furniture_layout = info.GetPieces(CafeDefine::Location::Cafe);
}

// --- the first tutorial ---

void FurnitureInfo::TutorialUpdateDataFloorAndWall() {
  // Uses the first row only; with an empty table the present ids stay.
  for (const auto& row : master::Table<wire::CafeDefault>()) {
    floor_id = row._floor_funiture_id;
    wall_id = row._wall_funiture_id;
    return;
  }
}

void FurnitureInfo::TutorialUpdateData(bool with_chair) {
  furniture.clear();
  EachDefault(with_chair, [this](PieceId, const wire::CafeFurnitureDefault& row) {
    // One owned and one placed, so none counts as still to be bought. Call TutorialUpdateDeploy
    // with the same with_chair, or counts and pieces disagree.
    furniture.emplace_back(row._furniture_id, 1, 1, true);
  });
}

void FurnitureInfo::TutorialUpdateDeploy(bool with_chair) {
  furniture_layout.clear();
  EachDefault(with_chair, [this](PieceId number, const wire::CafeFurnitureDefault& row) {
    furniture_layout.push_back(
        std::make_shared<FurniturePiece>(number, row._furniture_id, Point{row._position_x, row._position_y},
                                         CafeDefine::Location::Cafe, Direction{row._direction}));
  });
}

void FurnitureInfo::TutorialUpdateDataShop() {
  furniture_shop.clear();
  for (const auto& row : master::Table<wire::CafeFurnitureDefault>()) {
    if (!IsChair(row)) continue;
    // IsChair holds only if the master row exists, so this lookup finds it too. The row is copied
    // because the shop list owns its entries.
    furniture_shop.push_back(
        std::make_shared<wire::Furniture>(*master::Get<wire::Furniture>(row._furniture_id)));
    return;
  }
}

// --- queries ---

const OwnedFurniture* FurnitureInfo::GetOwned(wire::Id<wire::Furniture> furniture_id) const {
  return FindOwned(furniture, furniture_id);
}

std::shared_ptr<FurniturePiece> FurnitureInfo::GetPiece(wire::Id<wire::UserCafeFurniture> saved_id) const {
  // Unsaved pieces share the id 0, so only a saved id picks out one particular piece.
  const auto found =
      std::ranges::find(furniture_layout, saved_id, [](const auto& item) { return item->saved_id; });
  return found == furniture_layout.end() ? nullptr : *found;
}

int FurnitureInfo::CountChairsWithTable() const {
  return CountPaired(furniture_layout, FurnitureCategory::Chair);
}

int FurnitureInfo::CountTablesWithChair() const {
  return CountPaired(furniture_layout, FurnitureCategory::Table);
}

SpecialEfficacy FurnitureInfo::Efficacy() const {
  SpecialEfficacy sum;
  // Each piece adds its own effect, so two of the same kind count twice.
  for (const auto& item : furniture_layout) sum = sum + item->Efficacy();
  return sum;
}

CafeDefine::FurnitureCategory FurnitureInfo::CategoryOf(uint64_t id) {
  const auto* row = id == 0 ? nullptr : master::Get<wire::Furniture>(id);
  return row ? FurnitureCategory{row->_category} : FurnitureCategory::None;
}

}  // namespace state
