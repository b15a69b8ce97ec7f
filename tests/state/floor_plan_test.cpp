/*
 * Checks the squares of the café: what may stand where, where people can walk, and how things are
 * placed on the screen. A plan is built on the player's furnishings and changed through adding,
 * moving, turning and removing pieces, which are known by their numbers. Copies of a plan are
 * compared with it to find what must be saved. The last test fills many cafés at random and checks
 * the drawing order of each pair of pieces that overlap.
 */
#include "state/cafe/floor_plan.h"

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "state/cafe/furnishings.h"
#include "state/common/random.h"
#include "tests/state/things.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user_cafe.h"

namespace state {
namespace {

using testing::ElementsAre;

constexpr uint64_t kTable = 101, kLongTable = 107, kChair = 201, kCarpet = 601, kPicture = 801, kShelf = 501,
                   kPiano = 516;

wire::Furniture Kind(uint64_t id, FurnitureCategory category, int width = 1, int depth = 1) {
  return {._id = id, ._width = width, ._depth = depth, ._category = static_cast<int32_t>(category)};
}

class FloorPlanTest : public ThingsTest {
 protected:
  FloorPlanTest() {
    master::Set<wire::Furniture>(
        {Kind(kTable, FurnitureCategory::Table), Kind(kLongTable, FurnitureCategory::Table, 2, 1),
         Kind(kChair, FurnitureCategory::Chair), Kind(kCarpet, FurnitureCategory::Carpet, 3, 3),
         Kind(kPicture, FurnitureCategory::WallPaper), Kind(kShelf, FurnitureCategory::Ornament, 1, 2),
         Kind(kPiano, FurnitureCategory::Ornament, 2, 2)});
  }

  // Takes the next free number from the plan and returns it, so that tests can name the piece
  // later. It doesn't ask CanPlace, so the caller must choose a fitting square.
  PieceId Add(uint64_t kind, Point square, Direction direction = Direction::Top,
              FurnitureSource source = FurnitureSource::Stock) {
    const PieceId id = map_.NextPieceId();
    map_.AddPiece(std::make_shared<FurniturePiece>(id, kind, square, source, direction));
    return id;
  }

  // The café from above, with its far corner at the top right: one letter for each kind of furniture, in
  // upper case if it has a partner. The last column and the first line are the back walls.
  std::string Draw() const {
    std::string picture;
    // Rows run from the highest y down, so the first line of the picture is the back wall and the
    // last one is y = 0. Both loops include the end, which adds the wall squares to the floor.
    for (int y = map_.floor_height; y >= 0; --y) {
      for (int x = 0; x <= map_.floor_width; ++x) {
        const FurniturePiece* item = map_.FindPieceAt({x, y});
        // The category's number is the index into this text, so the letters must follow the order
        // of the enumeration. A "?" shows up for the categories that these tests don't place.
        const char letter = item ? "tc??s??wp"[static_cast<int>(item->category)] : '.';
        picture += item && item->is_available ? static_cast<char>(toupper(letter)) : letter;
      }
      picture += '\n';
    }
    return picture;
  }

  // Must stay above map_, which is built from it.
  std::shared_ptr<Furnishings> furniture_ = std::make_shared<Furnishings>();
  FloorPlan map_{engine::Vec3{}, furniture_};
};

TEST_F(FloorPlanTest, PlacesMovesTurnsAndRemovesPieces) {
  const PieceId table = Add(kLongTable, {2, 2});
  const PieceId chair = Add(kChair, {1, 2}, Direction::Left);
  Add(kChair, {4, 3}, Direction::Top);
  Add(kPicture, {6, 1});
  EXPECT_EQ(Draw(),
            ".......\n"
            ".......\n"
            ".......\n"
            "....c..\n"
            ".CTT...\n"
            "......p\n"
            ".......\n");

  // A turn goes from Top to Left and from Left to Bottom. The long table now covers 2,2 and 2,3
  // instead of 2,2 and 3,2, and the chair no longer faces away from it, so both lose their partner
  // and are drawn in lower case.
  EXPECT_EQ(map_.TurnPiece(table), Direction::Left);
  EXPECT_EQ(map_.TurnPiece(chair), Direction::Bottom);
  EXPECT_EQ(Draw(),
            ".......\n"
            ".......\n"
            ".......\n"
            "..t.c..\n"
            ".ct....\n"
            "......p\n"
            ".......\n");

  EXPECT_TRUE(map_.MovePiece(chair, {2, 4}, Direction::Bottom));
  const auto removed = map_.RemovePiece(table);
  ASSERT_TRUE(removed);
  EXPECT_EQ(removed->furniture_id, kLongTable);
  EXPECT_EQ(Draw(),
            ".......\n"
            ".......\n"
            "..c....\n"
            "....c..\n"
            ".......\n"
            "......p\n"
            ".......\n");
}

TEST_F(FloorPlanTest, ThingsStandOnlyWhereThereIsRoom) {
  const PieceId table = Add(kTable, {2, 2});
  // The floor has the squares 0 to 5 in both directions, and 6 is the wall. A piece two wide at
  // 5,5 would reach into column 6; one two deep at 0,2 would cover the entrance at 0,3. Pictures
  // fit only on 6, but not in the corner where both are 6.
  const struct {
    const char* what;
    FurnitureCategory category;
    Point square;
    int width_x, width_y;
    bool fits;
  } cases[] = {
      {"on the free floor", FurnitureCategory::Chair, {3, 3}, 1, 1, true},
      {"on a table", FurnitureCategory::Chair, {2, 2}, 1, 1, false},
      {"reaching into a table", FurnitureCategory::Ornament, {1, 1}, 2, 2, false},
      {"a carpet below a table", FurnitureCategory::Carpet, {2, 2}, 1, 1, true},
      {"over the edge", FurnitureCategory::Ornament, {5, 5}, 2, 1, false},
      {"before the edge", FurnitureCategory::Ornament, {-1, 0}, 1, 1, false},
      {"in the entrance", FurnitureCategory::Chair, {0, 3}, 1, 1, false},
      {"across the entrance", FurnitureCategory::Ornament, {0, 2}, 1, 2, false},
      {"before the shop window", FurnitureCategory::Chair, {0, 5}, 1, 1, false},
      {"on the left wall", FurnitureCategory::WallPaper, {6, 5}, 1, 1, true},
      {"on the right wall", FurnitureCategory::WallPaper, {0, 6}, 1, 1, true},
      {"a picture on the floor", FurnitureCategory::WallPaper, {3, 3}, 1, 1, false},
      {"a picture in the far corner", FurnitureCategory::WallPaper, {6, 6}, 1, 1, false},
  };
  for (const auto& c : cases) {
    EXPECT_EQ(map_.CanPlace(99, c.category, c.square, c.width_x, c.width_y), c.fits) << c.what;
  }
  EXPECT_TRUE(map_.CanPlace(table, FurnitureCategory::Table, {2, 2}, 1, 1))
      << "a piece doesn't block its own squares";

  const PieceId shelf = Add(kShelf, {5, 2});
  // The shelf covers 5,2 and 5,3. Turned, it would need 6,2, which is wall. Moved to 2,1 it would
  // cover the table at 2,2. Both attempts must leave the shelf where it was.
  EXPECT_EQ(map_.TurnPiece(shelf), Direction::None) << "the turned shelf would stand in the wall";
  EXPECT_FALSE(map_.MovePiece(shelf, {2, 1}, Direction::Top));
  EXPECT_EQ(map_.FindPiece(shelf)->place_point, (Point{5, 2}));
}

TEST_F(FloorPlanTest, PeopleWalkAroundFurniture) {
  // Three of the 36 floor squares aren't free: the entrance at 0,3 and the shop window at 0,4 and
  // 0,5. That is why 0,2 has no neighbour at 0,3.
  EXPECT_EQ(map_.GetFreeSquares().size(), 33u);
  EXPECT_THAT(map_.GetFreeNeighbours({0, 2}), ElementsAre(Point{0, 1}, Point{1, 2}));

  Add(kTable, {2, 2});
  const PieceId chair = Add(kChair, {3, 2}, Direction::Right);
  EXPECT_FALSE(map_.IsPassable({2, 2}));
  EXPECT_TRUE(map_.IsPassable({3, 2}));
  // A chair can be walked over until somebody uses it. From then on it blocks the way, but may
  // still be the end of one.
  map_.SetInUse(chair, true);
  EXPECT_FALSE(map_.IsPassable({3, 2}));
  EXPECT_TRUE(map_.IsEndOfWay({3, 2})) << "the customer on this chair must be able to leave";
  EXPECT_FALSE(map_.IsEndOfWay({0, 4})) << "nobody walks through the shop window";
  EXPECT_FALSE(map_.IsPassable({6, 0}));
  EXPECT_TRUE(map_.IsEndOfWay({6, 0}));
  // Only the used chair at 3,2 is missing from the four neighbours.
  EXPECT_EQ(map_.GetFreeNeighbours({3, 3}).size(), 3u);

  using enum FloorPlan::Stand;
  // What counts is the square diagonally behind, one further in x and y: for 1,1 it is the table
  // at 2,2, and for 2,1 the chair at 3,2.
  EXPECT_EQ(map_.GetStand({1, 1}), BeforeTable);
  EXPECT_EQ(map_.GetStand({2, 1}), InTheWay) << "the chair's back would be right behind the character's head";
  EXPECT_EQ(map_.GetStand({3, 3}), Well);
}

TEST_F(FloorPlanTest, NumbersAreUnique) {
  const PieceId first = Add(kTable, {2, 2}), second = Add(kChair, {1, 0}), third = Add(kChair, {3, 0});
  // The piece with the highest number is removed, so a number counted from the remaining pieces
  // would be given out twice. The plan has to remember the highest one, and a copy has to take it
  // along.
  map_.RemovePiece(third);
  const FloorPlan copy = map_.Clone();
  EXPECT_GT(copy.NextPieceId(), third);
  map_.RemovePiece(first);
  const PieceId fourth = Add(kTable, {2, 2});
  EXPECT_GT(fourth, third);
  EXPECT_EQ(map_.FindPiece(second)->place_point, (Point{1, 0}));
}

TEST_F(FloorPlanTest, SavesOnlyWhatChanged) {
  const PieceId stays = Add(kShelf, {4, 0}), moves = Add(kTable, {2, 2}), goes = Add(kChair, {1, 0});
  const FloorPlan before = map_.Clone();
  EXPECT_FALSE(before.DiffersFrom(map_));

  map_.MovePiece(moves, {3, 3}, Direction::Top);
  map_.RemovePiece(goes);
  // Larger than the three numbers given out above, so the comparison takes the carpet for a new
  // piece.
  const uint32_t is_new = 10;
  map_.AddPiece(std::make_shared<FurniturePiece>(is_new, kCarpet, Point{1, 1}, FurnitureSource::Shop));

  const auto ids = [](const FurniturePieces& items) {
    std::vector<PieceId> ids;
    for (const auto& item : items) ids.push_back(item->piece_id);
    return ids;
  };
  EXPECT_TRUE(before.DiffersFrom(map_));
  // Pieces are matched by number: one only in the new plan is added, one only in the old plan is
  // missing, and one in both with another square is changed. The untouched shelf is in none of the
  // lists.
  EXPECT_THAT(ids(before.AddedIn(map_)), ElementsAre(is_new));
  EXPECT_THAT(ids(before.ChangedIn(map_)), ElementsAre(moves));
  EXPECT_THAT(ids(before.MissingIn(map_)), ElementsAre(goes));
  EXPECT_NE(before.FindPiece(stays), map_.FindPiece(stays)) << "a copy doesn't share its pieces";

  // This puts the old plan into the shared furnishings. The open plan shows it only after
  // ReadAgain.
  furniture_->ResetFurniture(before);
  map_.ReadAgain(furniture_);
  EXPECT_FALSE(before.DiffersFrom(map_));
  // No piece differs here, so a new floor alone must count as a change.
  map_.SetFloorWall(FurnitureCategory::Floor, 4000002);
  EXPECT_TRUE(before.DiffersFrom(map_));
}

TEST_F(FloorPlanTest, CountsWhatIsOwnedAndWhatIsBought) {
  furniture_->ReplaceOwned(ListOf<wire::UserFurniture>({{1, kTable, 2, 0, true}}));
  Add(kTable, {2, 2});
  const PieceId bought = Add(kChair, {3, 3}, Direction::Top, FurnitureSource::Shop);
  // Two tables are owned and one is placed, so one is left. The chair from the shop has an entry
  // only while it stands in the plan.
  EXPECT_EQ(map_.FindOwned(kTable)->FreeCount(), 1);
  EXPECT_EQ(map_.FindOwned(kChair)->sale_count, 1);
  EXPECT_TRUE(map_.RemovePiece(bought)->is_unpaid);
  EXPECT_EQ(map_.FindOwned(kChair), nullptr) << "a piece that wasn't paid isn't owned";
}

TEST_F(FloorPlanTest, SquaresFormADiamond) {
  // This is the middle of the square. A step in x goes 70 to the left and 42.5 up, a step in y 70
  // to the right and 42.5 up.
  EXPECT_EQ(map_.GetSquarePosition(0, 0), (engine::Vec3{0, 42.5, -10}));
  EXPECT_EQ(map_.GetSquarePosition(1, 0), (engine::Vec3{-70, 85, -10}));
  EXPECT_EQ(map_.GetSquarePosition(0, 1), (engine::Vec3{70, 85, -10}));
  for (int y = 0; y < 6; ++y) {
    for (int x = 0; x < 6; ++x) {
      const engine::Vec2 index = map_.ToSquares(map_.GetSquarePosition(x, y).xy());
      // ToSquares is the way back from the screen. The middle of a square lies half a square past
      // its corner, hence the 0.5.
      EXPECT_NEAR(index.x, x + 0.5, 1e-4);
      EXPECT_NEAR(index.y, y + 0.5, 1e-4);
    }
  }
  // By the steps above this point would come out at -0.5, which becomes 0 when it is cut to a
  // whole number. A value below -1 can't be taken for the first square.
  EXPECT_LT(map_.ToSquares({0, -42.5}).x, -1) << "in front of the café";
  EXPECT_EQ(map_.GetRightWall().front(), map_.GetSquarePosition(5, 6).xy());

  EXPECT_EQ(map_.GetDepth({0, 0}), 600);
  EXPECT_EQ(map_.GetDepth({5, 5}), 100);
  // From 0,0 to 5,5 the depth falls by 500 over ten steps, or 50 each. At that rate the far corner
  // would reach 0, but it gets 36.
  EXPECT_EQ(map_.GetDepth({6, 6}), 36);
  EXPECT_EQ(map_.GetFurnitureDepth({0, 0}), 575);
}

// If two pieces overlap on the screen, the nearer one is drawn later.
TEST_F(FloorPlanTest, PiecesInFrontAreDrawnLast) {
  // A fixed start makes the random cafés the same in each run, so a failure can be repeated.
  TheRandom().Seed(1);
  const auto below = [](size_t count) { return static_cast<int>(TheRandom().Below(count)); };
  for (int cafe = 0; cafe < 200; ++cafe) {
    for (int tries = 0; tries < 60; ++tries) {
      // The bound must equal the number of kinds listed here.
      const uint64_t kind = std::array{kTable, kLongTable, kShelf, kPiano, kCarpet}[below(5)];
      const FurniturePiece item(99, kind, {below(6), below(6)}, FurnitureSource::Stock, Direction{below(4)});
      if (map_.CanPlace(99, item.category, item.place_point, item.WidthX(), item.WidthY()))
        Add(kind, item.place_point, item.direction);
    }
    for (const auto& near : map_.PlacedFurniture()) {
      for (const auto& far : map_.PlacedFurniture()) {
        const Point near_end = near->PlaceMaxPoint(), far_end = far->PlaceMaxPoint();
        // Compares the columns of the screen that they cover.
        const bool overlap = near->place_point.y - near_end.x - 1 < far_end.y + 1 - far->place_point.x &&
                             far->place_point.y - far_end.x - 1 < near_end.y + 1 - near->place_point.x;
        // A piece is in front if it ends before the other begins, in x or in y. A piece compared
        // with itself never is, so the loops needn't leave that pair out.
        const bool is_before = near_end.x < far->place_point.x || near_end.y < far->place_point.y;
        const bool is_on_carpet =
            far->category == FurnitureCategory::Carpet && far->Squares().Covers(near->place_point);
        // Nothing is demanded of a carpet as the nearer piece. As the farther one it must lie
        // below whatever stands on it.
        if (near->category == FurnitureCategory::Carpet || !overlap || !(is_before || is_on_carpet)) continue;
        ASSERT_GT(map_.GetFurnitureDepth(*near), map_.GetFurnitureDepth(*far)) << cafe << "\n" << Draw();
      }
    }
    while (!map_.PlacedFurniture().empty()) map_.RemovePiece(map_.PlacedFurniture().front()->piece_id);
  }
}

}  // namespace
}  // namespace state
