/*
 * Tests the in-memory master tables and the lookups built on them. A test replaces whole tables
 * with master::Set and then queries them, either by id and field with Find and Where, or through
 * helpers that join several tables or apply a rule of the game. Lookups that find no row return
 * null, zero, an empty result or, for texts, the key itself.
 */
#include "state/tables/master.h"

#include <set>
#include <string>
#include <vector>

#include "state/missions/events.h"
#include "state/tables/localize_text.h"
#include "state/tables/master_lookups.h"
#include "tests/state/things.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_schedules.h"
#include "wire/structures/master_shop.h"
#include "wire/structures/master_stories.h"
#include "wire/structures/master_texts.h"

namespace state {
namespace {

using wire::ScoreRank;

TEST(Master, FindsRowsByTheirIdAndByOtherFields) {
  master::Set<wire::Grade>({{1, 1001, 0}, {2, 1001, 1}, {3, 1002, 0}, {4, 1002, 1}, {5, 1001, 1}});
  EXPECT_EQ(master::Table<wire::Grade>().size(), 5u);
  EXPECT_EQ(master::Find<wire::Grade>(3)->_dish_id, 1002u);
  EXPECT_EQ(master::Find<wire::Grade>(6), nullptr);
  // Rows 2 and 5 both match; the first in the table's order wins.
  EXPECT_EQ(master::Find(&wire::Grade::_dish_id, 1001, &wire::Grade::_grade_type, 1)->_id, 2u);
  EXPECT_EQ(master::Find(&wire::Grade::_dish_id, 1003), nullptr);
  // Rows 2, 4 and 5 match and keep the table's order, so the last is row 5.
  EXPECT_EQ(master::Where(&wire::Grade::_grade_type, 1).size(), 3u);
  EXPECT_EQ(master::Where(&wire::Grade::_grade_type, 1).back()->_id, 5u);
  EXPECT_TRUE(master::Table<wire::CardLevel>().empty());
}

class MasterLookupsTest : public ThingsTest {};

TEST_F(MasterLookupsTest, PuzzleItemsAndComments) {
  master::Set<wire::ItemPuzzle>(
      {{._id = 7}, {._id = 8, ._add_time_limit = 5}, {._id = 9, ._add_time_limit = 10}});
  // Item 7 has no extra time. Of the other two, the first listed is taken, not the one with the
  // larger value.
  EXPECT_EQ(master::FindStageItemPickUp({7, 8, 9}, &wire::ItemPuzzle::_add_time_limit)->_id, 8u);
  EXPECT_EQ(master::FindStageItemPickUp({7, 8, 9}, &wire::ItemPuzzle::_up_score_pct), nullptr);

  std::vector<wire::CardWord> words;
  for (int rank = 1; rank <= 8; ++rank) words.push_back({0, 100, rank, std::to_string(rank)});
  master::Set(words);
  std::set<std::string> best, second;
  // The comment is drawn at random from two words for each of these ranks. With even odds, 50
  // draws miss one of the two with a chance of 2 in 2^50, so the sets can be compared exactly.
  for (int i = 0; i < 50; ++i) {
    best.insert(master::FindPuzzleResultComment(100, ScoreRank::SS)->_words);
    second.insert(master::FindPuzzleResultComment(100, ScoreRank::S)->_words);
  }
  EXPECT_THAT(best, testing::ElementsAre("7", "8"));
  EXPECT_THAT(second, testing::ElementsAre("5", "6"));
  EXPECT_EQ(master::FindPuzzleResultComment(100, ScoreRank::A)->_words, "4");
}

TEST_F(MasterLookupsTest, ProductsOfTheStore) {
  master::Set<wire::PurchaseProduct>(
      {{1, 1, "gem_80"}, {2, 2, "gem_80", true, 120}, {3, 2, "gem_160", true, 250}});
  // The part before the last dot is ignored, and with false so is the price. Row 1 has the same
  // name but isn't chosen.
  EXPECT_EQ(master::FindPurchaseProduct("game.cafe.gem_80", 0.99, false)->_id, 2u);
  // With true the price must match after its fraction is dropped: 120.5 counts as 120, but 119.99
  // as 119, so it isn't rounded.
  EXPECT_EQ(master::FindPurchaseProduct("game.cafe.gem_80", 120.5, true)->_id, 2u);
  EXPECT_EQ(master::FindPurchaseProduct("game.cafe.gem_80", 119.99, true), nullptr);
  EXPECT_EQ(master::FindPurchaseProduct("gem_81", 120, false), nullptr);
}

TEST_F(MasterLookupsTest, MissionsOfTheRunningEvent) {
  master::Set<wire::Event>({{11, "朝"}, {12, "昼"}, {13, "夜"}});
  master::Set<wire::EventMissionGroup>({{1, 11}, {2, 12}, {3, 13}});
  master::Set<wire::ScheduleRecent>({{1, 3, 11}, {2, 3, 12}, {3, 3, 13}});
  const auto now = DateTimeNow();
  // The first two events are over in any case; the argument decides whether the third still runs.
  const auto schedule = [&](base::Duration end_of_third) {
    ThePlayer().schedule->Update(ListOf<wire::ScheduleRecentSetting>({
        {._schedule_recent_id = 1, ._start_datetime = now - Minutes(9), ._end_datetime = now - Minutes(5)},
        {._schedule_recent_id = 2, ._start_datetime = now - Minutes(9), ._end_datetime = now - Minutes(1)},
        {._schedule_recent_id = 3, ._start_datetime = now - Minutes(9), ._end_datetime = now + end_of_third},
    }));
  };
  schedule(Minutes(1));
  EXPECT_EQ(master::FindEventWithMissions(), 13u);
  schedule(-Minutes(1));
  EXPECT_EQ(master::FindEventWithMissions(), 0u);

  master::Set<wire::BeginnerMissionPage>({{5, 3}, {6, 1}, {7, 3}, {8, 2}});
  // Pages 5 and 7 share the highest value, 3, and the first of them is returned.
  EXPECT_EQ(master::GetBeginnerMissionLastPageId(), 5u);
}

TEST_F(MasterLookupsTest, TextsAndStories) {
  master::Set<wire::LocalizeDialogSystemMessage>({{1, "Gems", "ジュエル{0}コ、いま{1}コ {2}"}});
  // An inserted argument isn't searched for placeholders again, so the "{0}" given for {1} stays,
  // as does {2}, which has no argument.
  EXPECT_EQ(LocalizeText::Create("Gems", 50, "{0}"), "ジュエル50コ、いま{0}コ {2}");
  // Keys are case-sensitive, and an unknown key comes back as the text.
  EXPECT_EQ(LocalizeText::Create("gems", 50), "gems");
  master::Set<wire::AdventureScript>({{4, "Main/Opening01"}});
  master::Set<wire::Adventure>({{1, 1, "開店", "", 4}});
  // Script names, unlike text keys, match in any case.
  EXPECT_EQ(master::FindAdventureScript("main/OPENING01")->_id, 4u);
  // A number is the id of the adventure, whose row leads to script 4; it isn't the script's own
  // id.
  EXPECT_EQ(master::FindAdventureScript(1)->_id, 4u);
  EXPECT_EQ(master::FindAdventureScript(2), nullptr);
  EXPECT_EQ(master::NameOf(wire::Id<wire::Adventure>(1), &wire::Adventure::_title_name), "開店");
}

}  // namespace
}  // namespace state
