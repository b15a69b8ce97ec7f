/*
 * Counts what a player does towards missions and titles, then clears what is full and sends its
 * rewards. Did adds a deed to the matching counters and sets has_counted, and FinishMissions does
 * its work only if that flag is set. It goes through the notebook's pages, the day's group, the
 * running festival and the titles, and leaves changed rows and finished_groups behind, from which
 * TellOfMissions builds the news. BeginMissionDay has to run before the first deed of a new day,
 * or that deed counts for the old group and is wiped with it.
 */
#include "server/missions.h"

#include <algorithm>

#include "server/festivals.h"
#include "server/requests.h"
#include "server/wealth.h"
#include "wire/api/mission.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

using wire::SymbolDefine::Mission;
using wire::SymbolDefine::PresentRewardable;
using wire::SymbolDefine::Rewardable;

// A mission that the player can work at.
struct Goal {
  Mission kind;
  uint64_t id;  // in the table of its kind
  // Leads to the row of mission_ways that says which deed counts, from what line on and how often.
  wire::Id<wire::MissionDetail> detail;
};

// Works for the three mission tables alike, because their rows share the fields _id and
// _mission_detail_id.
template <typename Row>
std::vector<Goal> GoalsOf(Mission kind, const std::vector<const Row*>& rows) {
  std::vector<Goal> goals;
  for (const Row* row : rows) goals.push_back({kind, row->_id, row->_mission_detail_id});
  return goals;
}

std::vector<Goal> PageGoals(const Player& player, wire::Id<wire::BeginnerMissionPage> page) {
  return GoalsOf(Mission::BeginnerMissions, player.tables.beginner_missions.Where(
                                                &wire::BeginnerMission::_beginner_mission_page_id, page));
}

// Follows the group that mission_day holds now, so the same call gives other goals once
// BeginMissionDay has moved on.
std::vector<Goal> DayGoals(const Player& player) {
  return GoalsOf(Mission::DailyMissions,
                 player.tables.daily_missions.Where(&wire::DailyMission::_daily_mission_group_id,
                                                    player.mission_day->_daily_mission_group_id));
}

// The first in the table whose festival runs, as the game shows it. Null without any.
const wire::EventMissionGroup* FestivalGroup(const Player& player) {
  const auto& groups = player.tables.event_mission_groups;
  const auto found = std::ranges::find_if(
      groups, [&](const auto& group) { return Runs(player.tables, group->_event_id, player.now); });
  return found == groups.end() ? nullptr : found->get();
}

std::vector<Goal> FestivalGoals(const Player& player, const wire::EventMissionGroup& group) {
  return GoalsOf(Mission::EventMissions,
                 player.tables.event_missions.Where(&wire::EventMission::_event_mission_group_id, group._id));
}

// Ids of different kinds can be equal, so the kind is compared too. Null means that no deed has
// counted for the goal yet, since CountFor adds the row with the first one.
const wire::UserMission* Find(const Player& player, const Goal& goal) {
  const auto rows = player.missions.Where([&](const wire::UserMission& row) {
    return goal.kind == row._mission_category_type && row._mission_category_id == goal.id;
  });
  return rows.empty() ? nullptr : rows.front();
}

// --- counting ---

void CountFor(Player& player, const Goal& goal, Deed deed, uint64_t what, int32_t times, int32_t reached) {
  const auto* way = player.tables.mission_ways.Find(&wire::MissionClearWay::_mission_detail_id, goal.detail);
  if (!way || way->_mission_clearable_type != static_cast<int32_t>(deed)) return;
  // An id of 0 in the way accepts any target; otherwise it must be the very thing the deed was
  // done to.
  if (way->_mission_clearable_id != 0 && way->_mission_clearable_id != what) return;
  // What was reached must be at least the line: with a line of 5000, a deed that reached 4999
  // doesn't count and 5000 does.
  if (reached < way->_mission_clearable_line) return;
  const wire::UserMission* mission = Find(player, goal);
  // A cleared mission keeps its count as it was.
  if (mission && mission->_clear_flag) return;
  if (!mission) {
    // The row must exist before the count does, because the count is keyed by the row's new id.
    mission = &player.missions.Add({._user_id = player.id,
                                    ._mission_category_type = static_cast<int32_t>(goal.kind),
                                    ._mission_category_id = goal.id});
  }
  auto& count = player.mission_counts.Own(&wire::UserMissionClearWay::_user_mission_id, mission->_id);
  count._mission_clear_way_id = way->_id;
  // Stops at what is needed: with 3 needed and 2 counted, a deed done 5 times gives min(3, 7) = 3.
  count._mission_clear_way_count =
      std::min(way->_mission_clearable_count, count._mission_clear_way_count + times);
}

// Titles number the same deeds in their own way; 0 is one that they don't know.
int32_t NumberForTitles(Deed deed) {
  using enum wire::SymbolDefine::FameMissionClearWay;
  // A deed that is missing here gives 0, and CountForTitles then leaves at once. A new deed that
  // titles should count needs a pair in this table.
  constexpr std::pair<Deed, wire::SymbolDefine::FameMissionClearWay> kNumbers[] = {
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
      {Deed::BeginDay, LoginDailyCount}};
  const auto* found =
      std::ranges::find(kNumbers, deed, &std::pair<Deed, wire::SymbolDefine::FameMissionClearWay>::first);
  return found == std::end(kNumbers) ? 0 : static_cast<int32_t>(found->second);
}

// Filters as CountFor does, but doesn't cap the count: several titles may share one way with
// different goals, say 10 and 100, and FinishTitles compares the same count with each of them.
void CountForTitles(Player& player, Deed deed, uint64_t what, int32_t times, int32_t reached) {
  const int32_t number = NumberForTitles(deed);
  if (number == 0) return;
  for (const auto* way :
       player.tables.title_ways.Where(&wire::FameMissionClearWay::_fame_mission_clearable_type, number)) {
    if (way->_fame_mission_clearable_id != 0 && way->_fame_mission_clearable_id != what) continue;
    if (reached < way->_fame_mission_clearable_line) continue;
    player.title_counts.Own(&wire::UserFameMissionClearWay::_fame_mission_clear_way_id, way->_id)
        ._fame_mission_clear_way_count += times;
  }
}

// --- finishing ---

void SendRewards(Player& player, PresentRewardable why, Rewardable kind, uint64_t id) {
  for (const wire::Reward* reward : player.tables.rewards.Where(&wire::Reward::_rewardable_id, id)) {
    // The lookup goes by id alone, and a page and a mission may have the same id, so the kind
    // sorts out the rewards of others.
    if (kind != reward->_rewardable_type) continue;
    SendPresent(player, why, id, reward->_wealth_type, reward->_wealth_id, reward->_wealth_count);
  }
}

// Rewards what is done. Says whether that is all of them.
bool FinishAll(Player& player, const std::vector<Goal>& goals, PresentRewardable why, Rewardable kind) {
  // Without goals the answer is false, so an empty page or group is never taken as finished and
  // pays no group reward.
  bool all = !goals.empty();
  for (const Goal& goal : goals) {
    const wire::UserMission* mission = Find(player, goal);
    // Cleared earlier: it still counts towards all being done, but isn't rewarded again.
    if (mission && mission->_clear_flag) continue;
    const auto* way =
        player.tables.mission_ways.Find(&wire::MissionClearWay::_mission_detail_id, goal.detail);
    const auto* count =
        mission ? player.mission_counts.Find(&wire::UserMissionClearWay::_user_mission_id, mission->_id)
                : nullptr;
    // A goal without a count has seen no deed yet, so it is as open as one whose count is too low.
    if (!way || !count || count->_mission_clear_way_count < way->_mission_clearable_count) {
      all = false;
      continue;
    }
    auto& finished = player.missions.Change(*mission);
    // This flag is what keeps the rewards below from being sent a second time by a later call.
    finished._clear_flag = true;
    finished._received_datetime = player.now;
    SendRewards(player, why, kind, goal.id);
  }
  return all;
}

// Puts a player without a notebook on the first page of the table, which must have at least one.
// An existing notebook stays as it is, even when its page is 0.
void OpenNotebook(Player& player) {
  if (!player.notebook.Exists())
    player.notebook.Change()._beginner_mission_page_id = (*player.tables.beginner_pages.begin())->_id;
}

// A page that comes may be done already.
void FinishPages(Player& player) {
  // Page 0 means that the notebook is finished. Deeds count for later pages too, so one call may
  // turn several pages; it ends at the first page with an open goal.
  while (const uint64_t page = player.notebook->_beginner_mission_page_id) {
    if (!FinishAll(player, PageGoals(player, page), PresentRewardable::BeginnerMissions,
                   Rewardable::BeginnerMissions)) {
      return;
    }
    SendRewards(player, PresentRewardable::BeginnerMissionPages, Rewardable::BeginnerMissionPages, page);
    player.finished_groups.emplace_back(Mission::BeginnerMissions, page);
    const auto& pages = player.tables.beginner_pages;
    // The next page is the first in the table with a greater id, so the ids climb and the loop
    // must end. With pages 1, 2 and 4, page 2 leads to 4, and 4 leads to 0.
    const auto next = std::ranges::find_if(pages, [&](const auto& row) { return row->_id > page; });
    player.notebook.Change()._beginner_mission_page_id = next == pages.end() ? 0 : uint64_t{(*next)->_id};
  }
}

void FinishDay(Player& player) {
  const bool all =
      FinishAll(player, DayGoals(player), PresentRewardable::DailyMissions, Rewardable::DailyMissions);
  // FinishAll says true again on every later call of the same day, so the group's own flag guards
  // its reward.
  if (!all || player.mission_day->_clear_flag) return;
  const uint64_t group = player.mission_day->_daily_mission_group_id;
  player.mission_day.Change()._clear_flag = true;
  SendRewards(player, PresentRewardable::DailyMissionGroups, Rewardable::DailyMissionGroups, group);
  player.finished_groups.emplace_back(Mission::DailyMissions, group);
}

void FinishFestival(Player& player) {
  const auto* group = FestivalGroup(player);
  if (!group) return;
  const bool all = FinishAll(player, FestivalGoals(player, *group), PresentRewardable::EventMissions,
                             Rewardable::EventMissions);
  using Done = wire::UserEventMissionGroupCondition;
  // The row in festival_groups is the mark that this group was rewarded; it is added just below,
  // before the rewards go out.
  if (!all || player.festival_groups.Find(&Done::_event_mission_group_id, group->_id)) return;
  player.festival_groups.Add({._user_id = player.id, ._event_mission_group_id = group->_id});
  SendRewards(player, PresentRewardable::EventMissionGroups, Rewardable::EventMissionGroups, group->_id);
}

// Compares each count with all titles that hang on its way. A title already in the player's table
// is skipped, so it is won and rewarded once.
void FinishTitles(Player& player) {
  for (const wire::UserFameMissionClearWay* count : player.title_counts.Everything()) {
    for (const auto* title : player.tables.titles.Where(&wire::FameMission::_fame_mission_clear_way_id,
                                                        count->_fame_mission_clear_way_id)) {
      if (count->_fame_mission_clear_way_count < title->_fame_mission_clear_way_count) continue;
      if (player.titles.Find(&wire::UserFameMission::_fame_mission_id, title->_id)) continue;
      player.titles.Add({._user_id = player.id, ._fame_mission_id = title->_id});
      SendRewards(player, PresentRewardable::FameMissions, Rewardable::FameMissions, title->_id);
    }
  }
}

// --- requests ---

wire::ResponseMissionGetMissionList GetMissionList(Player& player,
                                                   const wire::RequestMissionGetMissionList&) {
  // The values fill the reply by position, so their order must match that of its fields.
  return {player.missions.All(),        player.mission_counts.All(), player.mission_day.Share(),
          player.festival_groups.All(), player.notebook.Share(),     player.titles.All(),
          player.title_counts.All()};
}

wire::ResponseMissionDisplayBeginnerMissionEnd DisplayBeginnerMissionEnd(
    Player& player, const wire::RequestMissionDisplayBeginnerMissionEnd&) {
  player.notebook.Change()._display_end = true;
  return {player.notebook.Share()};
}

}  // namespace

// Counts one deed for all pages of the notebook, the day's group, the running festival and the
// titles. It only counts: clearing and rewards wait for FinishMissions. A deed done zero times or
// less is dropped and doesn't set has_counted.
void Did(Player& player, Deed deed, uint64_t what, int32_t times, int32_t reached) {
  if (times <= 0) return;
  for (const auto& page : player.tables.beginner_pages) {
    for (const Goal& goal : PageGoals(player, page->_id)) CountFor(player, goal, deed, what, times, reached);
  }
  for (const Goal& goal : DayGoals(player)) CountFor(player, goal, deed, what, times, reached);
  if (const auto* group = FestivalGroup(player)) {
    for (const Goal& goal : FestivalGoals(player, *group)) CountFor(player, goal, deed, what, times, reached);
  }
  CountForTitles(player, deed, what, times, reached);
  player.has_counted = true;
  // Helping the cook or the staff also counts as helping either. HelpEither itself doesn't meet
  // the condition, so this goes one level deep.
  if (deed == Deed::HelpCook || deed == Deed::HelpStaff) Did(player, Deed::HelpEither, what, times, reached);
}

// Makes sure that there is a notebook, and once per game day drops the progress of the old group
// and moves to the next one.
void BeginMissionDay(Player& player) {
  OpenNotebook(player);
  if (!wire::rules::IsNewDay(player.mission_day->_login_last_datetime, player.now)) return;

  for (const Goal& goal : DayGoals(player)) {  // groups return, and begin anew
    const wire::UserMission* mission = Find(player, goal);
    if (!mission) continue;
    // The count is found through the mission's id, so it goes first; otherwise it would stay
    // behind without a mission.
    if (const auto* count =
            player.mission_counts.Find(&wire::UserMissionClearWay::_user_mission_id, mission->_id)) {
      player.mission_counts.Remove(*count);
    }
    player.missions.Remove(*mission);
  }
  const auto& groups = player.tables.daily_groups;
  // The next greater id, or the first group again after the last: with groups 1 to 7, day group 3
  // leads to 4 and 7 leads to 1.
  const auto next = std::ranges::find_if(
      groups, [&](const auto& row) { return row->_id > player.mission_day->_daily_mission_group_id; });
  auto& day = player.mission_day.Change();
  day._daily_mission_group_id = (next == groups.end() ? *groups.begin() : *next)->_id;
  // Lets FinishDay reward the new group.
  day._clear_flag = false;
  day._login_last_datetime = player.now;
}

void FinishMissions(Player& player) {
  // Reads and resets the flag in one step, so a call without a new deed since the last one costs
  // next to nothing.
  if (!std::exchange(player.has_counted, false)) return;
  OpenNotebook(player);
  FinishPages(player);
  FinishDay(player);
  FinishFestival(player);
  FinishTitles(player);
}

void TellOfMissions(const Player& player, std::vector<wire::AnyRecord>& records) {
  wire::ResponseMissionProgressMissionList news;
  news._user_mission_list.clear();
  news._user_mission_clear_way_list.clear();
  news._daily_mission_group_condition_id_list_by_complete.clear();
  news._beginner_mission_page_condition_id_list_by_complete.clear();
  // Festival groups are told whether or not the notebook is finished, unlike the day's groups.
  news._event_mission_group_condition_list_by_complete = player.festival_groups.Changed();
  // Nobody likes news of tasks that can't be seen: the day's come after the notebook.
  const bool shows_day = player.missions.Changed().empty() || player.notebook->_beginner_mission_page_id == 0;
  for (const auto& mission : player.missions.Changed()) {
    const bool is_seen = shows_day || Mission::DailyMissions != mission->_mission_category_type;
    // Mere progress isn't told, only missions that are cleared.
    if (mission->_clear_flag && is_seen) news._user_mission_list.push_back(mission);
  }
  for (const auto& [kind, group] : player.finished_groups) {
    if (kind == Mission::BeginnerMissions) {
      news._beginner_mission_page_condition_id_list_by_complete.push_back(group);
    } else if (shows_day) {
      news._daily_mission_group_condition_id_list_by_complete.push_back(group);
    }
  }
  // Finished pages and day groups don't cause news by themselves. If just a daily mission was
  // cleared while the notebook is still open, both lists are empty and nothing is sent.
  if (!news._user_mission_list.empty() || !news._event_mission_group_condition_list_by_complete.empty())
    records.push_back(std::make_shared<wire::ResponseMissionProgressMissionList>(std::move(news)));
  if (auto titles = player.titles.Changed(); !titles.empty()) {
    records.push_back(std::make_shared<wire::ResponseMissionClearFameMissionList>(
        wire::ResponseMissionClearFameMissionList{std::move(titles), player.title_counts.Changed()}));
  }
}

void AddMissions(Requests& requests) {
  requests.Add(GetMissionList);
  requests.Add(DisplayBeginnerMissionEnd);
}

}  // namespace server
