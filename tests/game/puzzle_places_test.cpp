// Before and after a puzzle game: the map, the items, the prizes.

#include <algorithm>
#include <cstdint>
#include <utility>

#include "game/puzzle/stage_sign.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/inventory.h"
#include "state/player/user.h"
#include "state/puzzle/finished_puzzle.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/puzzle/stage_items.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"
#include "wire/structures/user_cards.h"

namespace game {
namespace {

using testing::ElementsAre;

// Checks the rules around a puzzle game without running one: which stages the map offers, how
// items are paid for, how the time left is written and what a finished game has won. The tables
// are read in the constructor, before any test body uses them. The tests set up the shared
// player's level, points, inventory or cards and then read the results.
class PuzzlePlacesTest : public state::ThingsTest {
 protected:
  PuzzlePlacesTest() { state::ReadTables(); }

  state::Player& player_ = state::ThePlayer();
};

TEST_F(PuzzlePlacesTest, TheMapShowsTheNextGoal) {
  player_.stages->Load();
  // Sets the cafe's level and returns the highest level that a stage on the map asks for, or 0 for
  // an empty map.
  const auto highest = [&](int level) {
    player_.user->status.cafe_level = level;
    int highest = 0;
    for (const auto* stage : player_.stages->StagesOnMap()) {
      EXPECT_TRUE(stage->IsViewOk());
      highest = std::max(highest, stage->cafe_level);
    }
    return highest;
  };
  // The map reaches beyond the player's own level: to 3 at level 1, to 16 at level 14. At level 50
  // it ends at 24.
  EXPECT_EQ(highest(1), 3);
  EXPECT_EQ(highest(3), 4);
  EXPECT_EQ(highest(14), 16);
  EXPECT_EQ(highest(50), 24);
}

TEST_F(PuzzlePlacesTest, AMissingItemCanBeBought) {
  player_.user->status.friend_point = 90;  // exactly the price of the first two
  player_.inventory->AddItem(state::Wealth::ItemPuzzles, 2, 1);
  state::StageItems items;
  EXPECT_EQ(items.Text(), "[]");
  EXPECT_TRUE(items.Toggle(3));   // 50
  EXPECT_TRUE(items.Toggle(1));   // 40
  EXPECT_TRUE(items.Toggle(2));   // owned
  // 50 + 40 have used up the 90 points, so 30 more are refused. Without item 3, 40 + 30 = 70 fit.
  // The owned item 2 costs nothing.
  EXPECT_FALSE(items.Toggle(4));  // 30
  // The text is in the order of the ids, not of the toggles, which were 3, 1, 2.
  EXPECT_EQ(items.Text(), "[1,2,3]");
  EXPECT_EQ(items.FriendPoints(), 90);
  EXPECT_TRUE(items.Toggle(3));
  EXPECT_TRUE(items.Toggle(4));
  EXPECT_EQ(items.FriendPoints(), 70);
}

TEST_F(PuzzlePlacesTest, ASignCountsDaysThenSeconds) {
  constexpr int64_t kDay = 86'400;
  // From one day on, the rest is dropped: 3 days and 5 seconds give "3日". Below that it is a clock
  // with two digits each, so 18,429 seconds give "05：07：09".
  for (const auto& [seconds, text] : {std::pair(3 * kDay + 5, "3日"),
                                      {kDay, "1日"},
                                      {kDay - 1, "23：59：59"},
                                      {5 * 3600 + 7 * 60 + 9, "05：07：09"}})
    EXPECT_EQ(StageSign::TimeLeft(base::Duration::WholeSeconds(seconds)), text);
}

TEST_F(PuzzlePlacesTest, FoodsCountOnlyAfterTheServersReply) {
  state::FinishedPuzzle played{.stage_id = 2, .score = 0, .main_food_id = 1002};
  // Until is_booked is set the list is empty, even though the stage and its main food are known.
  EXPECT_THAT(played.FoodsWon(), ElementsAre());
  played.is_booked = true;
  using Counter = state::FinishedPuzzle::Counter;  // 1007 1006 1002 1003 1001, the main one first
  EXPECT_THAT(played.FoodsWon(), ElementsAre(Counter{1002, 2}, Counter{1007, 2}, Counter{1006, 2},
                                             Counter{1003, 2}, Counter{1001, 1}));
}

TEST_F(PuzzlePlacesTest, ExperienceIsCountedThroughAllNewLevels) {
  auto& cards = *player_.cafe->cards;
  cards.Update(wire::UserCard{._id = 7, ._card_id = 100, ._lv = 1, ._exp = 20});
  const state::FinishedPuzzle played{.card = cards.FindCardByMasterId(100)};
  const int first = played.card->GetNextLevelExp(1), second = played.card->GetNextLevelExp(2);
  EXPECT_EQ(played.ExpWon(*played.card), 0);
  cards.Update(wire::UserCard{._id = 7, ._card_id = 100, ._lv = 3, ._exp = 5});
  // Adds the rest of level 1, the whole of level 2 and the 5 points in level 3. If the levels took
  // 100 and 200, that would be 80 + 200 + 5 = 285.
  EXPECT_EQ(played.ExpWon(*cards.FindCardByMasterId(100)), first - 20 + second + 5);
}

}  // namespace
}  // namespace game
