/*
 * Holds a café's size, limits, stock, placed pieces and shop, filled from server replies or, in
 * the first tutorial, from the default tables. While a layout is edited, FloorPlan reports each
 * piece placed or put away, and only the stock counts follow; the list of pieces here stays as it
 * was. That list changes when a reply replaces it, the tutorial fills it or ResetFurniture
 * restores it, and a FloorPlan shows the new list only after ReadAgain.
 */
#include "state/cafe/furnishings.h"

#include <algorithm>
#include <utility>

#include "state/cafe/floor_plan.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace state {
namespace {

// The result points into the vector, so it is invalid once an entry is added or erased. Serves
// constant and changeable lists alike.
auto* FindIn(auto& owned, wire::Id<wire::Furniture> furniture_id) {
  const auto found = std::ranges::find(owned, furniture_id, &OwnedFurniture::furniture_id);
  return found == owned.end() ? nullptr : &*found;
}

int CountPaired(const FurniturePieces& items, FurnitureCategory category) {
  return static_cast<int>(std::ranges::count_if(
      items, [&](const auto& item) { return item->category == category && item->is_available; }));
}

bool IsChair(const wire::CafeFurnitureDefault& row) {
  return Furnishings::CategoryOf(row._furniture_id) == FurnitureCategory::Chair;
}

// Calls `take` with each piece of a new café, numbered from 1. The last chair is the one that the player
// places in the first tutorial.
void EachDefault(bool with_chair, auto take) {
  const auto rows = master::Table<wire::CafeFurnitureDefault>();
  // Starts at a number that no row has, so nothing is left out if there is no chair.
  size_t chair = rows.size();
  for (size_t i = 0; i < rows.size(); ++i) {
    if (IsChair(rows[i])) chair = i;
  }
  for (size_t i = 0; i < rows.size(); ++i) {
    // The number comes from the row, not from a running count, so the other pieces keep theirs
    // without the chair: of five rows with the chair third, 1, 2, 4 and 5 remain.
    if (with_chair || i != chair) take(static_cast<PieceId>(i + 1), rows[i]);
  }
}

}  // namespace

Furnishings::Furnishings(int size, wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
                         FurniturePieces items)
    : floor_width(size), floor_height(size), floor_id(floor_id), wall_id(wall_id), pieces(std::move(items)) {}

// --- replies ---

void Furnishings::Update(const wire::User& user) {
  const auto* space = master::Find(&wire::AddCafeSpace::_count, user._add_cafe_space_count);
  const auto* level = master::Find<wire::Level>(user._lv);
  // Size and limits need both rows; without one of them all values stay as they were, rather than
  // being updated in part.
  if (!space || !level) return;
  floor_width = floor_height = space->_spaces_num;
  // Each expansion still allowed counts as one more square: with 10 squares now, a limit of 5 and
  // 2 expansions made, the largest size is 13.
  max_floor_width = max_floor_height =
      space->_spaces_num + level->_add_cafe_space_limit - user._add_cafe_space_count;
  next_need_coins = space->_next_need_coin;
  max_layout_furniture = space->_cafe_furniture_limit;
  max_layout_table = level->_cafe_table_limit;
  max_layout_stove = level->_cafe_stove_limit;
  max_layout_tray_service = level->_cafe_tray_service_limit;
}

void Furnishings::UpdateFloorAndWall(const wire::UserCafe& cafe) {
  floor_id = cafe._floor_furniture_id;
  wall_id = cafe._wall_furniture_id;
}

// Builds new records, so a FloorPlan made earlier keeps showing the old ones until ReadAgain.
void Furnishings::ReplacePieces(const wire::List<wire::UserCafeFurniture>& saved_pieces) {
  if (!saved_pieces) return;
  pieces.clear();
  // The list was just emptied, so its size numbers the pieces 1, 2, 3 and so on. These numbers
  // depend on the order in the reply; saved_id is what identifies a piece from one reply to the
  // next.
  for (const auto& saved : saved_pieces)
    pieces.push_back(std::make_shared<FurniturePiece>(pieces.size() + 1, *saved));
  // Stored rather than computed on demand, so that editing the layout doesn't change it before the
  // next reply.
  tables_with_chair = CountPaired(pieces, FurnitureCategory::Table);
}

void Furnishings::ReplaceOwned(const wire::List<wire::UserFurniture>& owned) {
  // Emptying the stock first turns the merge into a replacement. A list that tests false leaves
  // the stock alone.
  if (owned) stock.clear();
  MergeOwned(owned);
}

void Furnishings::MergeOwned(const wire::List<wire::UserFurniture>& owned) {
  for (const auto& row : owned) {
    const OwnedFurniture data(*row);
    // A kind already in stock is overwritten, not added up, so a row must carry the full figures
    // for its kind.
    if (OwnedFurniture* known = FindIn(stock, data.furniture_id)) {
      *known = data;
    } else {
      stock.push_back(data);
    }
  }
}

void Furnishings::UpdateShop(const wire::List<wire::Furniture>& shop) {
  this->shop = shop.Elements();
}

// --- local changes ---

void Furnishings::CountPlaced(wire::Id<wire::Furniture> furniture_id, bool is_to_buy) {
  // A kind without an entry gets one here, so that CountPutAway finds it when the piece is removed
  // again.
  if (OwnedFurniture* known = FindIn(stock, furniture_id)) {
    known->CountPlaced(is_to_buy);
  } else {
    stock.emplace_back(furniture_id, 0, 1, false);
  }
}

void Furnishings::CountPutAway(wire::Id<wire::Furniture> furniture_id, bool is_to_buy) {
  OwnedFurniture* known = FindIn(stock, furniture_id);
  if (!known) return;
  known->CountPutAway(is_to_buy);
  // An entry with nothing left to count is dropped, after which FindOwned returns null for its
  // kind. The pointer's distance from the start gives the index to erase.
  if (known->IsGone()) stock.erase(stock.begin() + (known - stock.data()));
}

// Takes back only pieces from the stock, so those from the shop that weren't paid vanish. The
// records are shared with `before`, not copied: later moves change that plan's pieces too.
void Furnishings::ResetFurniture(const FloorPlan& before) {
  stock = before.GetOwned();
  pieces = before.GetPieces(FurnitureSource::Stock);
}

// --- the first tutorial ---

void Furnishings::TutorialUpdateFloorAndWall() {
  // Only the first row counts; with an empty table the present looks stay.
  for (const auto& row : master::Table<wire::CafeDefault>()) {
    floor_id = row._floor_furniture_id;
    wall_id = row._wall_furniture_id;
    return;
  }
}

void Furnishings::TutorialUpdate(bool with_chair) {
  // Must be given the same `with_chair` as TutorialUpdateDeploy, or the stock and the placed
  // pieces disagree about the chair.
  stock.clear();
  EachDefault(with_chair, [this](PieceId, const wire::CafeFurnitureDefault& row) {
    stock.emplace_back(row._furniture_id, 1, 1, true);
  });
}

void Furnishings::TutorialUpdateDeploy(bool with_chair) {
  pieces.clear();
  EachDefault(with_chair, [this](PieceId number, const wire::CafeFurnitureDefault& row) {
    // The row's number becomes the piece id, so a piece has the same id with and without the
    // tutorial's chair.
    pieces.push_back(std::make_shared<FurniturePiece>(number, row._furniture_id,
                                                      Point{row._position_x, row._position_y},
                                                      FurnitureSource::Stock, Direction{row._direction}));
  });
}

void Furnishings::TutorialUpdateShop() {
  shop.clear();
  for (const auto& row : master::Table<wire::CafeFurnitureDefault>()) {
    if (!IsChair(row)) continue;
    // The shop gets its own copy of the master row, as its entries are shared pointers.
    shop.push_back(std::make_shared<wire::Furniture>(*master::Find<wire::Furniture>(row._furniture_id)));
    return;
  }
}

// --- queries ---

const OwnedFurniture* Furnishings::FindOwned(wire::Id<wire::Furniture> furniture_id) const {
  return FindIn(stock, furniture_id);
}

std::shared_ptr<FurniturePiece> Furnishings::FindPiece(wire::Id<wire::UserCafeFurniture> saved_id) const {
  // Compares the id of the saved record, unlike FloorPlan::FindPiece, which goes by the local
  // number.
  const auto found = std::ranges::find(pieces, saved_id, [](const auto& item) { return item->saved_id; });
  return found == pieces.end() ? nullptr : *found;
}

int Furnishings::CountChairsWithTable() const {
  // Counted anew at each call, so it follows the pairing that FloorPlan does on the shared
  // records, unlike tables_with_chair.
  return CountPaired(pieces, FurnitureCategory::Chair);
}

SpecialEfficacy Furnishings::Efficacy() const {
  SpecialEfficacy sum;
  // Pieces added or removed during editing aren't reflected, as they change only the plan's own
  // list. Without pieces the sum is the default value.
  for (const auto& item : pieces) sum = sum + item->Efficacy();
  return sum;
}

FurnitureCategory Furnishings::CategoryOf(wire::Id<wire::Furniture> id) {
  // Id 0 stands for no furniture and is answered without a search in the table.
  const auto* row = id == 0 ? nullptr : master::Find<wire::Furniture>(id);
  return row ? FurnitureCategory{row->_category} : FurnitureCategory::None;
}

}  // namespace state
