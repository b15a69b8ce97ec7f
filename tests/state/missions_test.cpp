/*
 * Tests missions, rewards, schedules and festivals. Mission tests fill the master tables and a
 * server reply, turn both into a tree of missions with MissionsOf, and compare the counts at each
 * level. Schedule and festival tests set periods and move the test clock, because what is open
 * depends on the current time. A festival needs its table rows and its period before
 * FindRunningEvents can find it.
 */
#include <cstdint>
#include <memory>
#include <vector>

#include "state/missions/events.h"
#include "state/missions/mission.h"
#include "state/missions/reward.h"
#include "tests/state/things.h"
#include "wire/api/mission.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_schedules.h"
#include "wire/structures/master_stories.h"
#include "wire/structures/user_progress.h"

namespace state {
namespace {

using testing::ElementsAre;

class MissionsTest : public ThingsTest {};

TEST_F(MissionsTest, TitlesStandInLadders) {
  master::Set<wire::FameMissionClearWay>({{1, 0, 1}, {2, 0, 99}});
  // The rows are out of order on purpose: the steps must come out by goal, as 10, 50 and 100.
  master::Set<wire::FameMission>({{12, "百", "", 1, 100}, {10, "十", "", 1, 10}, {11, "五十", "", 1, 50}});
  // Each step is a pair of count and goal, and the player's count is 30. A cleared step is capped
  // at its goal, 10 of 10, while one that the server hasn't cleared shows 30 of 10. The ladder
  // counts the first step as done in both cases, hence 1 of 3.
  const struct {
    const char* what;
    bool all_show;
    bool ten_cleared;
    std::vector<Tally> steps;
    Tally ladder;
  } cases[] = {
      {"only the next goal shows the count", false, true, {{10, 10}, {30, 50}, {0, 100}}, {1, 3}},
      {"all goals ahead show the count", true, true, {{10, 10}, {30, 50}, {30, 100}}, {1, 3}},
      {"the server hasn't cleared the first yet", false, false, {{30, 10}, {0, 50}, {0, 100}}, {1, 3}},
  };
  for (const auto& c : cases) {
    master::Set<wire::FameMissionClearableDetail>({{1, 1, c.all_show}});
    wire::ResponseMissionGetMissionList reply;
    if (c.ten_cleared) reply._user_fame_mission_list = ListOf<wire::UserFameMission>({{1, 1, 10}});
    reply._user_fame_mission_clear_way_list = ListOf<wire::UserFameMissionClearWay>({{1, 1, 1, 30}});
    const Missions missions = MissionsOf(reply);
    const auto& ladders = missions.at(MissionKind::FameMissions).members;
    // An assertion rather than an expectation, because the next line reads the first element.
    ASSERT_EQ(ladders.size(), 1) << c.what;
    const Mission& ladder = ladders[0];
    std::vector<Tally> steps;
    for (const auto& step : ladder.members) steps.push_back(step.Count());
    EXPECT_EQ(steps, c.steps) << c.what;
    EXPECT_EQ(ladder.Count(), c.ladder) << c.what;
  }
}

TEST_F(MissionsTest, DailyMissionsShowTheirProgress) {
  master::Set<wire::MissionDetail>({{1, "料理を#n3回", "説明"}, {2, "あそぶ", ""}, {3, "条件なし", ""}});
  master::Set<wire::MissionClearWay>({{1, 1, 1, 0, 0, 3}, {2, 2, 25, 0, 0, 1}});
  // Group 5 has missions 21 to 23. Mission 23 has no row among the clear ways and is left out;
  // mission 24 belongs to group 6. That leaves two members.
  master::Set<wire::DailyMission>({{21, 1, 5}, {22, 2, 5}, {23, 3, 5}, {24, 1, 6}});
  master::Set<wire::Reward>({{1, 15, 21, 7, 0, 1500}, {2, 14, 5, 6, 0, 20}});

  wire::ResponseMissionGetMissionList reply;
  EXPECT_FALSE(MissionsOf(reply).contains(MissionKind::DailyMissions))
      << "a reply without the day has no daily missions";
  reply._user_daily_mission_group_condition_data =
      std::make_shared<wire::UserDailyMissionGroupCondition>(wire::UserDailyMissionGroupCondition{1, 1, 5});
  // Row 33 also marks mission 21 as cleared, but its third value is 1 instead of 2. It must not
  // count for the day, or the total would be 2 of 2 instead of 1 of 2.
  reply._user_mission_list =
      ListOf<wire::UserMission>({{31, 1, 2, 21, false}, {32, 1, 2, 22, true}, {33, 1, 1, 21, true}});
  // Belongs to the player's mission 31 and gives it a progress of 2, out of the 3 that the clear
  // way asks for.
  reply._user_mission_clear_way_list = ListOf<wire::UserMissionClearWay>({{1, 31, 1, 2}});
  const Mission day = MissionsOf(reply).at(MissionKind::DailyMissions);
  ASSERT_EQ(day.members.size(), 2) << "missions without a condition are left out";
  EXPECT_EQ(day.members[0].Count(), (Tally{2, 3}));
  EXPECT_EQ(day.members[0].reward->NameWithCount(), "1,500リル");
  EXPECT_EQ(day.Count(), (Tally{1, 2}));
  EXPECT_EQ(day.reward->NameWithCount(), "20ジュエル");
  EXPECT_EQ(day.members[0].Topic(), MissionTopic::Cooking);
  EXPECT_EQ(day.members[0].Place(), MissionPlace::RecipeList);
  EXPECT_FALSE(day.members[1].Place());

  wire::ResponseMissionProgressMissionList news;
  // Mission 404 is in no table, so its row yields no notice. The second notice comes from the
  // completed group 5 below.
  news._user_mission_list = ListOf<wire::UserMission>({{31, 1, 2, 21, true}, {32, 1, 2, 404, true}});
  news._daily_mission_group_condition_id_list_by_complete = {5};
  // The "#n" in the mission's title doesn't appear in the notice.
  EXPECT_THAT(NoticesOf(news), ElementsAre("【ミッションクリア】\n料理を3回\n達成しました",
                                           "【ミッションクリア】\nデイリーミッションを全て\n達成しました"));
}

TEST_F(MissionsTest, ThingsAreOpenWithinTheirPeriod) {
  const base::DateTime start = DateTimeNow();
  // The event and the gacha share the id 9, so a lookup has to compare the type as well. Stage 4
  // has a row here but gets no period below.
  master::Set<wire::ScheduleRecent>({{1, 3, 9}, {2, 1, 9}, {3, 2, 4}});
  Schedule schedules;
  // The second period has no end.
  schedules.Update(
      ListOf<wire::ScheduleRecentSetting>({{1, 1, start, start + Minutes(10)}, {2, 2, start, {}}}));

  const struct {
    const char* what;
    uint64_t id;
    Schedulable type;
    int64_t minutes;
    bool open;
  } cases[] = {
      {"before", 9, Schedulable::Events, -1, false},
      {"at the start", 9, Schedulable::Events, 0, true},
      {"at the end", 9, Schedulable::Events, 10, true},
      {"after", 9, Schedulable::Events, 11, false},
      {"without an end", 9, Schedulable::Gachas, 1'000'000, true},
      {"without a period", 4, Schedulable::Stages, 0, false},
      {"unknown", 5, Schedulable::Stages, 0, false},
  };
  for (const auto& c : cases) {
    // Each case sets the clock from the same start, so their order doesn't matter. Both ends of a
    // period count as open.
    SetNow(start + Minutes(c.minutes));
    EXPECT_EQ(schedules.IsInTime(c.id, c.type), c.open) << c.what;
  }
  // No end gives the latest possible time and no period the earliest, so comparing either with the
  // current time still gives the right answer.
  EXPECT_EQ(schedules.EndOf(9, Schedulable::Gachas), base::DateTime::Max());
  EXPECT_EQ(schedules.EndOf(4, Schedulable::Stages), base::DateTime::Min());
}

TEST_F(MissionsTest, EventPointsOpenStoriesOnce) {
  // Event 10 has no row among the event points. It is scheduled without an end, yet it doesn't
  // count as a session once event 9 is over.
  master::Set<wire::Event>({{9, "祭"}, {10, "点なし"}});
  master::Set<wire::EventPoint>({{4, 9, "点"}});
  master::Set<wire::EventPointBonus>({{20, 9, 4, 100}, {21, 9, 4, 200}});
  master::Set<wire::EventAdventure>({{1, 9, 500, 1, 0}, {2, 9, 501, 2, 20}, {3, 9, 502, 2, 21}});
  master::Set<wire::ScheduleRecent>({{1, 3, 9}, {2, 3, 10}});
  const auto& player = ThePlayer();
  player.schedule->Update(ListOf<wire::ScheduleRecentSetting>(
      {{1, 1, DateTimeNow(), DateTimeNow() + Minutes(10)}, {2, 2, DateTimeNow(), {}}}));

  player.events->FindRunningEvents();
  // Exactly 100 points are enough for bonus 20, which opens story 501. Story 500 has no bonus and
  // isn't reported.
  player.events->Update(wire::UserEventPoint{1, 4, 100, DateTimeNow()});
  const auto event = player.events->Running();
  ASSERT_TRUE(event);
  EXPECT_FALSE(event->IsBuffed());
  EXPECT_THAT(event->GetUnlockedAdventures(), ElementsAre(501));
  // Marks 501 as shown. Otherwise it would be listed again beside 502 when the points pass 200.
  event->SetOffered(501);
  player.events->Update(wire::UserEventPoint{1, 4, 250, DateTimeNow() + Minutes(1)});
  // The event fetched before the second update sees the new points, so it needn't be fetched
  // again.
  EXPECT_EQ(event->previous_points, 100);
  EXPECT_TRUE(event->IsBuffed());
  EXPECT_THAT(event->GetUnlockedAdventures(), ElementsAre(502));
  Pass(Minutes(11));
  EXPECT_FALSE(player.events->IsInSession());
}

TEST_F(MissionsTest, TheFirstOfTwoFestivalsCounts) {
  master::Set<wire::Event>({{2, "冬"}, {1, "港"}});
  master::Set<wire::EventPoint>({{1, 1, "点"}, {2, 2, "点"}});
  master::Set<wire::ScheduleRecent>({{1, 3, 1}, {2, 3, 2}});
  const auto& player = ThePlayer();
  player.schedule->Update(ListOf<wire::ScheduleRecentSetting>(
      {{1, 1, DateTimeNow(), {}}, {2, 2, DateTimeNow(), DateTimeNow() + Minutes(10)}}));
  // Points for event 1 alone don't make it the running one; event 2 still takes precedence while
  // its ten minutes last.
  player.events->Update(wire::UserEventPoint{1, 1, 100});  // from an earlier festival
  player.events->FindRunningEvents();
  EXPECT_EQ(player.events->Running()->event_id, 2u);
  // FindRunningEvents isn't called again: Running() itself notices that event 2 has ended and
  // moves on to event 1.
  Pass(Minutes(11));
  EXPECT_EQ(player.events->Running()->event_id, 1u);
}

TEST_F(MissionsTest, RewardsHaveNamesAndNumbers) {
  master::Set<wire::Food>({{7, 0, "にんじん"}});
  EXPECT_EQ(Reward(7, Wealth::Foods, 3).NameWithCount(), "にんじん ×3");
  // The form of a count depends on the kind of reward: foods get "×", coins get thousands
  // separators, and cards show no count.
  EXPECT_EQ(GetItemCount(Wealth::Foods, 3), "×3");
  EXPECT_EQ(GetItemCount(Wealth::Coins, 1234567), "1,234,567");
  EXPECT_EQ(GetItemCount(Wealth::Cards, 3), "");
  EXPECT_EQ(GetItemName(Wealth::Foods, 404), "") << "a missing row has no name";
  EXPECT_EQ(GetItemName(Wealth{14}, 1), "");
}

}  // namespace
}  // namespace state
