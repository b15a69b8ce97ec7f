/*
 * Counts deeds towards missions and titles, and later pays out what they finished. Did turns a
 * deed into an Act and offers it to the goals of the beginner pages, the current daily group and
 * the running festival, then to the titles. A mission's progress is a pair of rows, one for the
 * mission and one for its count, that are created and deleted together. Did only counts and sets
 * has_counted; FinishMissions takes that flag, compares counts with targets, marks rows as cleared
 * and sends rewards. BeginMissionDay swaps the daily group and so has to run after the old day's
 * missions are finished.
 */
#include "server/rules/missions.h"

#include <algorithm>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "server/rules/festivals.h"
#include "server/rules/wealth.h"
#include "wire/api/mission.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

using wire::MissionKind;
using wire::PresentRewardable;

// One call of Did, in the form in which it is compared with the ways to clear a mission or title.
struct Act {
  Deed deed;
  uint64_t what;
  int32_t times, reached;

  // A wanted id of 0 accepts every target. A line of 0 accepts deeds that reach nothing, since
  // `reached` is then 0; a line of 5000 needs a score of at least 5000.
  bool Counts(uint64_t wanted, int32_t line) const {
    return (wanted == 0 || wanted == what) && reached >= line;
  }
};

// A mission that the player can currently work on.
struct Goal {
  MissionKind kind;
  uint64_t id;  // in the table of its kind
  wire::Id<wire::MissionDetail> detail;
};

// The type_identity_t keeps the last parameter out of template deduction, so Group comes from the
// field alone and the argument may be converted to it.
template <typename Row, typename Group>
std::vector<Goal> GoalsOf(MissionKind kind, const Table<Row>& missions, wire::Id<Group> Row::*field,
                          std::type_identity_t<wire::Id<Group>> group) {
  std::vector<Goal> goals;
  for (const Row* row : missions.Where(field, group))
    goals.push_back({kind, uint64_t{row->_id}, row->_mission_detail_id});
  return goals;
}

// Works for every page, not just the player's current one: Did counts for all pages, while
// FinishPages asks for one at a time.
std::vector<Goal> PageGoals(const Player& player, wire::Id<wire::BeginnerMissionPage> page) {
  return GoalsOf(MissionKind::BeginnerMissions, player.tables.beginner_missions,
                 &wire::BeginnerMission::_beginner_mission_page_id, page);
}

// Depends on the group stored in mission_day, so the result changes as soon as BeginMissionDay
// picks a new group.
std::vector<Goal> DayGoals(const Player& player) {
  return GoalsOf(MissionKind::DailyMissions, player.tables.daily_missions,
                 &wire::DailyMission::_daily_mission_group_id, player.mission_day->_daily_mission_group_id);
}

std::vector<Goal> FestivalGoals(const Player& player, wire::Id<wire::Event> festival) {
  return GoalsOf(MissionKind::EventMissions, player.tables.event_missions, &wire::EventMission::_event_id,
                 festival);
}

// The player's row for a mission; null if nothing has been counted yet.
const wire::UserMission* Find(const Player& player, const Goal& goal) {
  // Kind and id are compared together because ids of different mission tables may coincide.
  const auto rows = player.missions.Where([&](const wire::UserMission& row) {
    return goal.kind == row._mission_category_type && row._mission_category_id == goal.id;
  });
  return rows.empty() ? nullptr : rows.front();
}

// Count relies on this not being null for an existing mission, which holds because both rows are
// added together and Forget removes both.
const wire::UserMissionClearWay* CountOf(const Player& player, const wire::UserMission& mission) {
  return player.mission_counts.Find(&wire::UserMissionClearWay::_user_mission_id, mission._id);
}

void Forget(Player& player, const std::vector<Goal>& goals) {
  for (const Goal& goal : goals) {
    const wire::UserMission* mission = Find(player, goal);
    if (!mission) continue;
    // The count goes first, as it is found through the id of the mission row, which is removed
    // next.
    if (const auto* count = CountOf(player, *mission)) player.mission_counts.Remove(*count);
    player.missions.Remove(*mission);
  }
}

// --- counting ---

void Count(Player& player, const Goal& goal, const Act& act) {
  // A mission has one way to be cleared: the first row for its detail decides which deed, target
  // and minimum apply.
  const auto* way = player.tables.mission_ways.Find(&wire::MissionClearWay::_mission_detail_id, goal.detail);
  if (!way || way->_mission_clearable_type != static_cast<int32_t>(act.deed) ||
      !act.Counts(way->_mission_clearable_id, way->_mission_clearable_line))
    return;
  const wire::UserMission* mission = Find(player, goal);
  // Rows appear only with the first matching deed, so a mission without a row has no progress.
  if (!mission) {
    mission = &player.missions.Add({._user_id = player.id,
                                    ._mission_category_type = static_cast<int32_t>(goal.kind),
                                    ._mission_category_id = goal.id});
    player.mission_counts.Add({._user_mission_id = mission->_id, ._mission_clear_way_id = way->_id});
  }
  const wire::UserMissionClearWay& count = *CountOf(player, *mission);
  // Progress stops at the target. With a target of 5 and a count of 3, four more dishes add only
  // min(2, 4) = 2; at 5 nothing is open and the row stays unchanged.
  const int32_t open = way->_mission_clearable_count - count._mission_clear_way_count;
  if (open > 0) player.mission_counts.Change(count)._mission_clear_way_count += std::min(open, act.times);
}

// Titles have their own numbers for the same deeds. Returns 0 if titles don't count this deed.
int32_t NumberForTitles(Deed deed) {
  using enum wire::FameMissionWay;
  constexpr std::pair<Deed, wire::FameMissionWay> kNumbers[] = {
      {Deed::Cook, DishesCookingCreate},
      {Deed::CookForStock, DishesCookingStock},
      {Deed::Serve, DishesTrayServiceServe},
      {Deed::ServeTakeout, TakeoutCustomersDishDelivery},
      {Deed::ServeSpecial, SpecialCustomersDishDelivery},
      {Deed::ServeVip, VipCustomersDishDelivery},
      {Deed::Score, StagesPuzzleClearScore},
      {Deed::Play, StagesPuzzleClearCount},
      {Deed::UseSkill, PuzzleSkillsClearUse},
      {Deed::WinFood, FoodsCollect},
      {Deed::Rearrange, CafeSetChange},
      {Deed::PlaceFurniture, FurnitureSetChange},
      {Deed::RaiseCard, CafeClerkLevelUp},
      {Deed::RaiseIntimacy, CafeFriendshipUp},
      {Deed::RaiseTalent, CafeClerkBreakLimit},
      {Deed::HelpCook, FriendCookingHelp},
      {Deed::HelpEither, FriendCookingOrClerkHelp},
      {Deed::HelpStaff, FriendClerkHelp},
      {Deed::BeginDay, LoginDailyCount},
  };
  const auto* known = std::ranges::find(kNumbers, deed, [](const auto& pair) { return pair.first; });
  return known == std::end(kNumbers) ? 0 : static_cast<int32_t>(known->second);
}

// Unlike mission counts, these aren't capped: several titles can share one way with different
// targets, so a count that has passed 10 must go on towards 100.
void CountForTitles(Player& player, const Act& act) {
  const int32_t number = NumberForTitles(act.deed);
  for (const auto* way :
       player.tables.title_ways.Where(&wire::FameMissionClearWay::_fame_mission_clearable_type, number)) {
    if (!act.Counts(way->_fame_mission_clearable_id, way->_fame_mission_clearable_line)) continue;
    auto& count =
        player.title_counts.GetOrAdd(&wire::UserFameMissionClearWay::_fame_mission_clear_way_id, way->_id);
    count._user_id = player.id;
    count._fame_mission_clear_way_count += act.times;
  }
}

// --- finishing ---

// The news for the game.
wire::ResponseMissionProgressMissionList& News(Player& player) {
  if (!player.finished_missions) {
    player.finished_missions = std::make_shared<wire::ResponseMissionProgressMissionList>(
        EmptyReply<wire::ResponseMissionProgressMissionList>());
  }
  return *player.finished_missions;
}

// The count is compared with the current table row, not with a target saved when counting began.
bool IsDone(const Player& player, const Goal& goal, const wire::UserMission& mission) {
  const auto* way = player.tables.mission_ways.Find(&wire::MissionClearWay::_mission_detail_id, goal.detail);
  const auto* count = CountOf(player, mission);
  return way && count && count->_mission_clear_way_count >= way->_mission_clearable_count;
}

// Daily missions are hidden until the beginner missions are finished, so don't report them earlier.
bool ShowsDay(const Player& player) {
  return player.notebook->_beginner_mission_page_id == 0;
}

// Rewards each finished mission; returns true if all are finished.
bool Finish(Player& player, const std::vector<Goal>& goals, PresentRewardable reward) {
  // An empty list isn't finished; otherwise a page or group without missions would be rewarded at
  // once.
  bool all = !goals.empty();
  for (const Goal& goal : goals) {
    const wire::UserMission* mission = Find(player, goal);
    // Missions cleared earlier are skipped without a second reward but still let `all` stay true.
    if (mission && mission->_clear_flag) continue;
    if (!mission || !IsDone(player, goal, *mission)) {
      // The loop goes on after an unfinished mission, so that later ones in the list still get
      // their rewards.
      all = false;
      continue;
    }
    auto& finished = player.missions.Change(*mission);
    // This flag is what keeps a mission from being rewarded again at the next call.
    finished._clear_flag = true;
    finished._received_datetime = player.now;
    SendRewards(player, reward, goal.id);
    if (goal.kind != MissionKind::DailyMissions || ShowsDay(player))
      News(player)._user_mission_list.push_back(player.missions.Share(finished));
  }
  return all;
}

// The next page may already be finished, too.
void FinishPages(Player& player) {
  // Page 0 means that all pages are done. Each round moves to a larger id, so the loop ends at the
  // first unfinished page or after the last one.
  while (const auto page = player.notebook->_beginner_mission_page_id) {
    if (!Finish(player, PageGoals(player, page), PresentRewardable::BeginnerMissions)) return;
    SendRewards(player, PresentRewardable::BeginnerMissionPages, page);
    News(player)._beginner_mission_page_condition_id_list_by_complete.push_back(uint64_t{page});
    const auto& pages = player.tables.beginner_pages;
    // Takes the first row with a larger id, which is the next page only if the table is ordered by
    // id. From page 2 of 1, 2 and 4 it goes to 4, and from 4 to 0.
    const auto next = std::ranges::find_if(pages, [&](const auto& row) { return row->_id > page; });
    player.notebook.Change()._beginner_mission_page_id = next == pages.end() ? 0 : (*next)->_id;
  }
}

// Finish keeps returning true once all daily missions are cleared, so the flag in mission_day
// limits the group's reward to one per day.
void FinishDay(Player& player) {
  const bool all = Finish(player, DayGoals(player), PresentRewardable::DailyMissions);
  if (!all || player.mission_day->_clear_flag) return;
  player.mission_day.Change()._clear_flag = true;
  const auto group = player.mission_day->_daily_mission_group_id;
  SendRewards(player, PresentRewardable::DailyMissionGroups, group);
  if (ShowsDay(player))
    News(player)._daily_mission_group_condition_id_list_by_complete.push_back(uint64_t{group});
}

// Only a festival that is running now is finished; progress on one that has ended stays unrewarded
// here. The group's reward is sent once, because the row in festival_groups records it.
void FinishFestival(Player& player) {
  const wire::Event* festival = RunningEvent(player.tables, player.now);
  if (!festival || !Finish(player, FestivalGoals(player, festival->_id), PresentRewardable::EventMissions))
    return;
  using Done = wire::UserEventMissionGroupCondition;
  const auto* group =
      player.tables.event_mission_groups.Find(&wire::EventMissionGroup::_event_id, festival->_id);
  if (!group || player.festival_groups.Find(&Done::_event_mission_group_id, group->_id)) return;
  const Done& done =
      player.festival_groups.Add({._user_id = player.id, ._event_mission_group_id = group->_id});
  SendRewards(player, PresentRewardable::EventMissionGroups, group->_id);
  News(player)._event_mission_group_condition_list_by_complete.push_back(player.festival_groups.Share(done));
}

// Goes through the player's counts rather than all titles, so a title whose way was never counted
// isn't looked at. A row in player.titles marks a title as already awarded.
void FinishTitles(Player& player) {
  for (const wire::UserFameMissionClearWay* count : player.title_counts.Everything()) {
    for (const auto* title : player.tables.titles.Where(&wire::FameMission::_fame_mission_clear_way_id,
                                                        count->_fame_mission_clear_way_id)) {
      if (count->_fame_mission_clear_way_count < title->_fame_mission_clear_way_count ||
          player.titles.Find(&wire::UserFameMission::_fame_mission_id, title->_id))
        continue;
      player.titles.Add({._user_id = player.id, ._fame_mission_id = title->_id});
      SendRewards(player, PresentRewardable::FameMissions, title->_id);
    }
  }
}

}  // namespace

// Goals are counted for all beginner pages, so work done ahead of time isn't lost when a later
// page opens.
void Did(Player& player, Deed deed, wire::AnyId what, int32_t times, int32_t reached) {
  // Callers may pass a computed number that turns out to be 0; nothing is counted and has_counted
  // stays as it was.
  if (times <= 0) return;
  const Act act{deed, what, times, reached};
  for (const auto& page : player.tables.beginner_pages) {
    for (const Goal& goal : PageGoals(player, page->_id)) Count(player, goal, act);
  }
  for (const Goal& goal : DayGoals(player)) Count(player, goal, act);
  if (const wire::Event* festival = RunningEvent(player.tables, player.now)) {
    for (const Goal& goal : FestivalGoals(player, festival->_id)) Count(player, goal, act);
  }
  CountForTitles(player, act);
  player.has_counted = true;
  // Runs once more for the combined deed and ends there, since HelpEither doesn't lead to another
  // call.
  if (deed == Deed::HelpCook || deed == Deed::HelpStaff) Did(player, Deed::HelpEither, what, times, reached);
}

// Does nothing on a second call in the same game day, because _login_last_datetime is set below.
void BeginMissionDay(Player& player) {
  if (!wire::rules::IsNewDay(player.mission_day->_login_last_datetime, player.now)) return;
  const Tables& tables = player.tables;
  // Tests for the notebook itself, not for page 0: a player who has finished all pages also has 0
  // and must not start over.
  if (!player.notebook.Exists())
    player.notebook.Change()._beginner_mission_page_id = (*tables.beginner_pages.begin())->_id;

  // Has to come before the group is replaced, since DayGoals reads the group that is still stored.
  Forget(player, DayGoals(player));  // the same group may have been used before
  // Numbers the days and goes through the groups in turn, the same for all players: with 7 groups,
  // day 20000 gives 20000 % 7 = 1, the second group.
  const int64_t today = wire::rules::GameDay(player.now).ticks / (86'400 * base::Duration::kPerSecond);
  const auto count = std::distance(tables.daily_groups.begin(), tables.daily_groups.end());
  auto& day = player.mission_day.Change();
  day._user_id = player.id;
  day._daily_mission_group_id = (*std::next(tables.daily_groups.begin(), today % count))->_id;
  day._clear_flag = false;
  day._login_last_datetime = player.now;
  // Comes after the new group is set, so that the login counts for today's missions and not for
  // those just replaced.
  Did(player, Deed::BeginDay);
}

// Removes the completed group as well as the progress; if that row stayed, FinishFestival would
// refuse the group's reward when the festival is played again.
void ForgetMissions(Player& player, wire::Id<wire::Event> festival) {
  Forget(player, FestivalGoals(player, festival));
  for (const auto* group :
       player.tables.event_mission_groups.Where(&wire::EventMissionGroup::_event_id, festival)) {
    const auto* done = player.festival_groups.Find(
        &wire::UserEventMissionGroupCondition::_event_mission_group_id, group->_id);
    if (done) player.festival_groups.Remove(*done);
  }
}

void FinishMissions(Player& player) {
  // Reads and clears the flag in one step, so calls without a new deed since the last one skip all
  // the searching.
  if (!std::exchange(player.has_counted, false)) return;
  // Pages come first: if the last one is finished here, ShowsDay is already true when FinishDay
  // reports the daily missions.
  FinishPages(player);
  FinishDay(player);
  FinishFestival(player);
  FinishTitles(player);
}

}  // namespace server
