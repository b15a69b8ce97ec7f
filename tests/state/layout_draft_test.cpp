// The rules of the layout editor: limits, costs, and undo.

#include "state/cafe/layout_draft.h"

#include <fmt/format.h>

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

using testing::ElementsAre;

constexpr uint64_t kTable = 101, kChair = 201, kMacaronChair = 205, kStove = 301, kPoster = 801,
                   kFloor = 4000001, kPinkFloor = 4000002;

// A café with one owned chair and one owned table, both placed, and a shop that offers every kind
// in the tables. The members are initialised before the constructor's body runs, so the draft is
// made before the furniture is filled in. That is why most tests start with Accept(), which makes
// the present layout the one that changes and costs are measured against.
class LayoutDraftTest : public ThingsTest {
 protected:
  LayoutDraftTest() {
    ReadTables();
    Furnishings& records = *furniture_;
    // One of each is owned and in use, so there is no free piece until a test removes one.
    records.ReplaceOwned(ListOf<wire::UserFurniture>({{1, kChair, 1, 1, false}, {2, kTable, 1, 1, false}}));
    // The server's ids are 11 and 12; in the floor plan the chair is piece 1 and the table piece
    // 2, the numbers that MovePiece and RemovePiece take below.
    records.ReplacePieces(
        ListOf<wire::UserCafeFurniture>({{11, kChair, 3, 2, 0, true}, {12, kTable, 3, 3, 0, true}}));
    wire::List<wire::Furniture> shop;
    for (const wire::Furniture& kind : master::Table<wire::Furniture>())
      shop.push_back(std::make_shared<wire::Furniture>(kind));
    records.UpdateShop(shop);
    // The plan was read before these records existed, so it has to be read again.
    map_.ReadAgain(furniture_);
  }

  // Does what dragging a piece to a square would do: it asks for a spot at the square's position
  // and places the piece only if there is no error. The error is returned either way, so a refused
  // piece leaves the plan as it was.
  static PlaceError Drop(LayoutDraft& edit, FloorPlan& map, uint64_t kind, Point square) {
    const FurnitureKind furniture(kind);
    const auto spot = edit.FindSpot(furniture, 0, map.GetSquarePosition(square).xy(), Direction::Top);
    if (spot.error == PlaceError::None) edit.Place(furniture, spot);
    return spot.error;
  }
  PlaceError Drop(uint64_t kind, Point square) { return Drop(edit_, map_, kind, square); }
  // Writes the floor and the pieces in their order as text, each as kind:x,y,direction. "4000002
  // 201:4,3,0" is the pink floor with a chair on square (4, 3). Equal texts thus mean the same
  // floor, pieces, places and order; the wall isn't included.
  std::string Room() const {
    std::string room = fmt::to_string(map_.floor_id);
    for (const auto& item : map_.PlacedFurniture()) {
      room += fmt::format(" {}:{},{},{}", item->furniture_id, item->place_point.x, item->place_point.y,
                          static_cast<int>(item->direction));
    }
    return room;
  }

  std::shared_ptr<Furnishings> furniture_ = ThePlayer().cafe->furniture;
  FloorPlan map_{engine::Vec3{0, -610, 0}, furniture_};
  // Declared after the plan because it is built from it; members are initialised in the order of
  // their declaration.
  LayoutDraft edit_ = [this] {
    map_.ReadAgain(furniture_);
    return LayoutDraft(map_);
  }();
};

TEST_F(LayoutDraftTest, OnlyPiecesBeyondTheOwnedOnesArePaid) {
  edit_.Accept();
  // The front piece is the chair, which comes first in the fixture's list.
  const PieceId owned = map_.PlacedFurniture().front()->piece_id;
  EXPECT_EQ(edit_.TotalCost().coin, 0);
  EXPECT_EQ(Drop(kChair, {1, 1}), PlaceError::None);
  // Two chairs are placed and one is owned, so one is paid for.
  EXPECT_EQ(edit_.TotalCost().coin, 200);
  map_.RemovePiece(owned);
  EXPECT_EQ(edit_.TotalCost().coin, 0) << "the owned chair replaces the one from the shop";

  EXPECT_EQ(Drop(kStove, {4, 4}), PlaceError::None);
  // On this floor x = 6 is the wall, one past the last square, where a poster belongs.
  EXPECT_EQ(Drop(kPoster, {6, 2}), PlaceError::None);
  EXPECT_EQ(Drop(kPinkFloor, {2, 2}), PlaceError::None);
  std::vector<std::string> bill;
  for (const auto& line : edit_.Purchases()) bill.push_back(line.furniture.name);
  EXPECT_THAT(bill, ElementsAre("ミントのオーブンコンロ", "朝のコーヒーのポスター", "いちごミルクの床"));
  EXPECT_EQ(edit_.TotalCost().coin, 700 + 220 + 900);
  map_.SetFloorWall(FurnitureCategory::Floor, kFloor);
  EXPECT_EQ(edit_.TotalCost().coin, 700 + 220) << "the floor that was there before costs nothing";

  for (const Point square : {Point{2, 1}, Point{2, 2}})
    EXPECT_EQ(Drop(kMacaronChair, square), PlaceError::None);
  // Macaron chairs are paid in gems, 60 each, and are counted apart from the coins.
  EXPECT_EQ(edit_.TotalCost().gem, 2 * 60);
}

TEST_F(LayoutDraftTest, GoingBackLeavesNothingBehind) {
  edit_.Accept();
  const std::string before = Room();
  Drop(kStove, {1, 1});
  Drop(kPinkFloor, {1, 1});
  map_.MovePiece(1, {5, 5}, Direction::Left);
  map_.RemovePiece(2);
  EXPECT_TRUE(edit_.IsChanged());
  edit_.ResetFurniture();
  EXPECT_EQ(Room(), before);
  EXPECT_FALSE(edit_.IsChanged());
  // The removed table is back in the room and so isn't free to place again.
  EXPECT_EQ(map_.FindOwned(kTable)->FreeCount(), 0);

  // If the reset had handed out the saved pieces themselves, this move would change both sides of
  // the comparison and go unnoticed.
  map_.MovePiece(1, {5, 5}, Direction::Left);
  EXPECT_TRUE(edit_.IsChanged()) << "the layout to which a reset returns has its own pieces";
}

TEST_F(LayoutDraftTest, AWiderFloorKeepsUnsavedChanges) {
  edit_.Accept();
  Drop(kStove, {1, 1});
  Drop(kPinkFloor, {1, 1});
  // The floor grows from 6 to 7, and the server's pieces have moved by one square in x and y: the
  // chair from (3, 2) to (4, 3), the table from (3, 3) to (4, 4). Both records must be updated
  // before Grow() is called.
  furniture_->floor_width = furniture_->floor_height = 7;
  furniture_->ReplacePieces(
      ListOf<wire::UserCafeFurniture>({{11, kChair, 4, 3, 0, true}, {12, kTable, 4, 4, 0, true}}));
  edit_.Grow();
  // The unsaved stove makes the same move, from (1, 1) to (2, 2), and the pink floor stays.
  EXPECT_EQ(Room(), "4000002 201:4,3,0 101:4,4,0 301:2,2,0");
  EXPECT_EQ(edit_.Added().size(), 1u);
  EXPECT_TRUE(edit_.Moved().empty()) << "the server has already moved the saved pieces";
  // The reset now returns to the grown layout with the old floor, not to the one accepted at
  // first.
  edit_.ResetFurniture();
  EXPECT_EQ(Room(), "4000001 201:4,3,0 101:4,4,0");
}

TEST_F(LayoutDraftTest, PiecesTurnByThemselves) {
  edit_.Accept();
  const auto spot = [&](uint64_t kind, engine::Vec2 place, Direction before = Direction::Top) {
    return edit_.FindSpot(FurnitureKind(kind), 0, place, before);
  };
  // The table at (3, 3) is at x - 1 from here, which a chair faces with Right; Left faces a table
  // at x + 1.
  EXPECT_EQ(spot(kChair, map_.GetSquarePosition(4, 3).xy()).direction, Direction::Right)
      << "it turns to its table";
  // With no table beside it, the chair keeps the direction it had.
  EXPECT_EQ(spot(kChair, map_.GetSquarePosition(1, 1).xy()).direction, Direction::Top);
  Drop(kTable, {1, 3});
  // This square has a table on both sides, at (1, 3) and (3, 3).
  const engine::Vec2 between = map_.GetSquarePosition(2, 3).xy();
  EXPECT_EQ(spot(kChair, between, Direction::Left).direction, Direction::Left) << "it already faces a table";
  EXPECT_EQ(spot(kChair, between, Direction::Top).direction, Direction::Right)
      << "the table at x - 1 is preferred";
  const auto left = spot(kPoster, map_.GetSquarePosition(6, 2).xy() + engine::Vec2{20, 90});
  EXPECT_EQ(left.square, (Point{6, 2})) << "a picture may hang at any height";
  // The wall decides how a poster is turned, whatever it was before: Right on the wall at x = 6,
  // Top on the one at y = 6.
  EXPECT_EQ(left.direction, Direction::Right);
  const auto right = spot(kPoster, map_.GetSquarePosition(2, 6).xy());
  EXPECT_EQ(right.square, (Point{2, 6}));
  EXPECT_EQ(right.direction, Direction::Top);
}

TEST_F(LayoutDraftTest, NothingIsPlacedThatTheServerWouldRefuse) {
  edit_.Accept();
  // The fixture's table already uses up this limit.
  furniture_->max_layout_table = 1;
  EXPECT_EQ(Drop(kTable, {1, 1}), PlaceError::TablePutUnableByLevel);
  furniture_->max_layout_stove = 1;
  EXPECT_EQ(Drop(kStove, {1, 1}), PlaceError::None);
  EXPECT_EQ(Drop(kStove, {1, 2}), PlaceError::StovePutUnableByLevel);
  // Removes the stove, the last piece placed. The chair and the table remain, so the limit of 2
  // pieces below is exactly reached.
  map_.RemovePiece(map_.PlacedFurniture().back()->piece_id);
  EXPECT_EQ(Drop(kChair, {0, 4}), PlaceError::PutUnable) << "in front of the shop window";
  EXPECT_EQ(Drop(kChair, {3, 3}), PlaceError::PutUnable) << "on a table";
  furniture_->max_layout_furniture = 2;
  EXPECT_EQ(Drop(kChair, {1, 1}), PlaceError::PutUnableBySpace);
  EXPECT_EQ(Drop(kPinkFloor, {1, 1}), PlaceError::None) << "a floor isn't one of the pieces that are limited";
}

TEST_F(LayoutDraftTest, PuttingATrayAwayWarnsOfItsDishes) {
  // The piece is in fact the chair. That is enough here, because the dishes are found by the saved
  // id that the tray names, not by the kind of furniture.
  const FurniturePiece& counter = *map_.PlacedFurniture().front();
  EXPECT_FALSE(edit_.HoldsDishes(counter));
  ThePlayer().cafe->dishes->Update(ListOf<wire::UserTrayService>(
      {{._user_cafe_furniture_id = counter.saved_id, ._dish_id = 1001, ._num = 5}}));
  EXPECT_TRUE(edit_.HoldsDishes(counter));
}

TEST_F(LayoutDraftTest, TheListShowsWhatCanBePlaced) {
  edit_.Accept();
  // Asks for the offers anew each time, since they depend on the tabs and on what is placed.
  const auto count = [&] { return edit_.Offers().size(); };
  EXPECT_EQ(count(), 0u) << "all owned pieces are already placed";
  map_.RemovePiece(1);
  ASSERT_EQ(count(), 1u);
  EXPECT_EQ(edit_.Offers()[0].FreeCount(), 1);

  edit_.main_tab = FurnitureMainTab::All;
  const size_t all = count();
  edit_.SelectSubTab(false, FurnitureCategory::Chair);
  const size_t chairs = count();
  EXPECT_LT(chairs, all);
  // This also replaces the chair filter. The two kinds left out are the owned chair and table.
  edit_.SelectSubTab(true, FurnitureCategory::None);
  EXPECT_EQ(count(), all - 2) << "only furniture that the player doesn't own";
  // The same choice a second time switches the filter off again.
  edit_.SelectSubTab(true, FurnitureCategory::None);
  EXPECT_EQ(count(), all);
}

}  // namespace
}  // namespace state
