/*
 * Builds the mission lists from the master tables and fills in the progress that the server
 * reports. Make turns a row into a Mission with progress 0, Group and FameRoot gather these into
 * trees, and the SetProgress functions then overwrite the progress of members that the reply
 * mentions. Daily, beginner and event missions sit directly in their group, while fame missions
 * lie one level deeper, in ladders, and have progress lists of their own. The notices reuse Make
 * and SetProgress for single missions, without any groups.
 */
#include "state/missions/mission.h"

#include <fmt/format.h>

#include <algorithm>
#include <type_traits>
#include <utility>

#include "base/text.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/tables/master_lookups.h"
#include "wire/api/mission.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_schedules.h"

namespace state {
namespace {

using wire::Rewardable;
using MaybeMission = std::optional<Mission>;

std::string Lines(const std::string& text) {
  return base::Replace(text, "#n", "\n");
}

std::optional<Reward> RewardFor(Rewardable type, wire::AnyId id) {
  // The id is a row of the table that `type` names, so neither is enough alone.
  const auto* reward = master::Find(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                                    static_cast<int32_t>(type));
  if (!reward) return std::nullopt;
  return Reward(*reward);
}

// --- single missions ---

// A mission of a day, of an event or of a beginner's page; nothing if its texts or its condition are missing.
MaybeMission Single(MissionKind kind, Rewardable rewardable, wire::AnyId id,
                    wire::Id<wire::MissionDetail> detail_id) {
  const auto* detail = master::Find<wire::MissionDetail>(detail_id);
  const auto* way = master::Find(&wire::MissionClearWay::_mission_detail_id, detail_id);
  if (!detail || !way) return std::nullopt;
  Mission mission;
  mission.kind = kind;
  mission.id = id;
  mission.title = Lines(detail->_name);
  mission.detail = Lines(detail->_details);
  mission.way = way->_mission_clearable_type;
  // A mission without a reward is still valid; only missing texts or a missing condition make it
  // drop out.
  mission.reward = RewardFor(rewardable, id);
  mission.progress = {0, way->_mission_clearable_count};
  return mission;
}

// Group and AddDone pick among these overloads by the type of the row. Each keeps the row's own
// id, by which the progress is matched later.
MaybeMission Make(const wire::DailyMission& row) {
  return Single(MissionKind::DailyMissions, Rewardable::DailyMissions, row._id, row._mission_detail_id);
}

MaybeMission Make(const wire::BeginnerMission& row) {
  return Single(MissionKind::BeginnerMissions, Rewardable::BeginnerMissions, row._id, row._mission_detail_id);
}

MaybeMission Make(const wire::EventMission& row) {
  auto mission =
      Single(MissionKind::EventMissions, Rewardable::EventMissions, row._id, row._mission_detail_id);
  if (mission) {
    // Becomes DateTime::Min() if the event has no period.
    mission->end_time = ThePlayer().schedule->EndOf(row._event_id, Schedulable::Events);
  }
  return mission;
}

MaybeMission Make(const wire::FameMission& row) {
  const auto* way = master::Find<wire::FameMissionClearWay>(row._fame_mission_clear_way_id);
  if (!way) return std::nullopt;
  Mission mission;
  mission.kind = MissionKind::FameMissions;
  mission.id = uint64_t{row._id};
  mission.title = Lines(row._name);
  mission.detail = Lines(row._details);
  // Fame missions have their own numbering of conditions, so `way` can only be read together with
  // `kind`.
  mission.way = way->_fame_mission_clearable_type;
  mission.reward = RewardFor(Rewardable::FameMissions, row._id);
  mission.progress = {0, row._fame_mission_clear_way_count};
  return mission;
}

// --- groups ---

// All missions whose row belongs to a group; nothing if there are none.
template <typename Row, typename Of>
MaybeMission Group(wire::Id<Of> Row::*field, std::type_identity_t<wire::Id<Of>> id, MissionKind kind,
                   Rewardable rewardable, wire::AnyId group_id) {
  const auto rows = master::Where(field, id);
  // Tests the rows, not the missions made of them: if every row fails in Make, the result is a
  // group without members.
  if (rows.empty()) return std::nullopt;
  Mission group;
  group.kind = kind;
  group.id = group_id;
  group.title = group.detail = "達成報酬";
  group.reward = RewardFor(rewardable, group_id);
  for (const Row* row : rows) {
    if (auto mission = Make(*row)) group.members.push_back(std::move(*mission));
  }
  return group;
}

// The event whose missions are open now.
MaybeMission EventGroup() {
  const auto event = master::FindEventWithMissions();
  const auto* row = master::Find(&wire::EventMissionGroup::_event_id, event);
  // Event missions without a group row aren't shown at all.
  if (!row) return std::nullopt;
  auto group = Group(&wire::EventMission::_event_id, event, MissionKind::EventMissions,
                     Rewardable::EventMissionGroups, row->_id);
  if (group) group->end_time = ThePlayer().schedule->EndOf(event, Schedulable::Events);
  return group;
}

// One ladder for each thing that is counted, with its lowest goal first.
MaybeMission FameRoot() {
  Mission root;
  root.kind = MissionKind::FameMissions;
  for (const auto& way : master::Table<wire::FameMissionClearWay>()) {
    Mission ladder;
    ladder.kind = MissionKind::FameMissions;
    // The ladder takes the id of the condition, not of a mission, because the server's counts are
    // kept per condition.
    ladder.id = uint64_t{way._id};
    for (const auto* row : master::Where(&wire::FameMission::_fame_mission_clear_way_id, way._id)) {
      if (auto mission = Make(*row)) ladder.members.push_back(std::move(*mission));
    }
    // Keeps the promise that a ladder has a first member, on which front() relies here and in
    // SetFameProgress.
    if (ladder.members.empty()) continue;
    // SetFameProgress needs this order to find the next goal. Ladders whose goals came as 100, 10,
    // 50 become 10, 50, 100; equal goals keep their order.
    std::ranges::stable_sort(ladder.members, {}, [](const Mission& step) { return step.progress.max; });
    ladder.title = ladder.detail = ladder.members.front().title;
    root.members.push_back(std::move(ladder));
  }
  if (root.members.empty()) return std::nullopt;
  return root;
}

// --- the player's progress ---

void SetProgress(Mission& mission, const wire::UserMission& state,
                 const wire::List<wire::UserMissionClearWay>& counts) {
  // The flag outranks the counts, so a cleared mission is full even if its count is absent or
  // lower.
  if (state._clear_flag) {
    mission.progress.now = mission.progress.max;
    return;
  }
  // The count is tied to the player's mission record, not to the master id. If none matches, the
  // progress stays as it was.
  for (const auto& count : counts) {
    if (count->_user_mission_id != state._id) continue;
    mission.progress.now = count->_mission_clear_way_count;
    return;
  }
}

void SetProgress(Mission& group, const wire::ResponseMissionGetMissionList& reply) {
  for (const auto& state : reply._user_mission_list) {
    // Ids are only unique within a kind, so this check must come before the search by id.
    if (group.kind != state->_mission_category_type) continue;
    const auto mission = std::ranges::find(group.members, state->_mission_category_id, &Mission::id);
    // Records of missions outside this group, such as those of another day, are skipped.
    if (mission != group.members.end()) SetProgress(*mission, *state, reply._user_mission_clear_way_list);
  }
}

void SetFameProgress(Mission& root, const wire::List<wire::UserFameMission>& cleared,
                     const wire::List<wire::UserFameMissionClearWay>& counts) {
  for (Mission& ladder : root.members) {
    for (Mission& step : ladder.members) {
      // Cleared goals are filled first, because the loop below passes over complete steps to reach
      // those still ahead.
      const bool done =
          std::ranges::any_of(cleared, [&](const auto& title) { return title->_fame_mission_id == step.id; });
      if (done) step.progress.now = step.progress.max;
    }
    const auto count =
        std::ranges::find(counts, ladder.id, [](const auto& it) { return it->_fame_mission_clear_way_id; });
    // Without a count the cleared goals stay full and the others at 0.
    if (count == counts.end()) continue;
    // Either all goals that are still ahead show the count, or only the next one.
    const auto* shown = master::Find(&wire::FameMissionClearableDetail::_fame_mission_clearable_type,
                                     ladder.members.front().way);
    // Take goals of 10, 50 and 100, the first cleared, and a count of 30. With the flag set the
    // steps show 10, 30 and 30; without it, or without a row in `shown`, the loop stops after the
    // second and the last stays at 0.
    for (Mission& step : ladder.members) {
      if (step.IsComplete()) continue;
      step.progress.now = (*count)->_fame_mission_clear_way_count;
      if (!shown || !shown->_clear_way_count_insert_flag) break;
    }
  }
}

// --- news of other replies ---

std::string Notice(const std::string& done) {
  // Lines has turned "#n" into line breaks; they are taken out again so that the name fills a
  // single line of the notice.
  return fmt::format("【ミッションクリア】\n{}\n達成しました", base::Replace(done, "\n", ""));
}

template <typename Row>
void AddDone(std::vector<std::string>& notices, const wire::ResponseMissionProgressMissionList& news,
             MissionKind kind) {
  for (const auto& state : news._user_mission_list) {
    if (kind != state->_mission_category_type) continue;
    const auto* row = master::Find<Row>(state->_mission_category_id);
    auto mission = row ? Make(*row) : std::nullopt;
    if (!mission) continue;
    // Make starts at 0, so the news must be filled in before the test below. Missions that have
    // merely advanced give no notice.
    SetProgress(*mission, *state, news._user_mission_clear_way_list);
    if (mission->IsComplete()) notices.push_back(Notice(mission->title));
  }
}

}  // namespace

Tally Mission::Count() const {
  // A group has no condition of its own and counts its members instead: with two of five complete
  // it gives 2 of 5.
  if (way != 0) return progress;
  return {static_cast<int>(std::ranges::count_if(members, &Mission::IsComplete)),
          static_cast<int>(members.size())};
}

Missions MissionsOf(const wire::ResponseMissionGetMissionList& reply) {
  Missions missions;
  // A group that can't be built leaves its kind out of the result, so callers must expect missing
  // kinds.
  const auto add = [&](MaybeMission group) {
    if (!group) return;
    SetProgress(*group, reply);
    missions.emplace(group->kind, std::move(*group));
  };
  add(EventGroup());
  // The server decides which day's group is current. Its id serves twice, to select the missions
  // and to find the reward for completing them all.
  if (const auto& day = reply._user_daily_mission_group_condition_data) {
    add(Group(&wire::DailyMission::_daily_mission_group_id, day->_daily_mission_group_id,
              MissionKind::DailyMissions, Rewardable::DailyMissionGroups, day->_daily_mission_group_id));
  }
  if (const auto& page = reply._user_beginner_mission_page_condition_data) {
    add(Group(&wire::BeginnerMission::_beginner_mission_page_id, page->_beginner_mission_page_id,
              MissionKind::BeginnerMissions, Rewardable::BeginnerMissionPages,
              page->_beginner_mission_page_id));
  }
  // Doesn't go through `add`, whose SetProgress looks only at direct members; here those are
  // ladders, with ids of conditions.
  if (auto root = FameRoot()) {
    SetFameProgress(*root, reply._user_fame_mission_list, reply._user_fame_mission_clear_way_list);
    missions.emplace(MissionKind::FameMissions, std::move(*root));
  }
  return missions;
}

std::vector<std::string> NoticesOf(const wire::ResponseMissionProgressMissionList& news) {
  std::vector<std::string> notices;
  AddDone<wire::EventMission>(notices, news, MissionKind::EventMissions);
  // Adds one notice for each completed group, hence none for an empty list. It follows the notices
  // of the single missions of its kind.
  notices.insert(notices.end(), news._event_mission_group_condition_list_by_complete.size(),
                 Notice("イベントミッションを全て"));
  AddDone<wire::DailyMission>(notices, news, MissionKind::DailyMissions);
  notices.insert(notices.end(), news._daily_mission_group_condition_id_list_by_complete.size(),
                 Notice("デイリーミッションを全て"));
  AddDone<wire::BeginnerMission>(notices, news, MissionKind::BeginnerMissions);
  // Pages are named by number, so each needs its row; an unknown page is passed over.
  for (const uint64_t id : news._beginner_mission_page_condition_id_list_by_complete) {
    if (const auto* page = master::Find<wire::BeginnerMissionPage>(id))
      notices.push_back(Notice(fmt::format("初心者ミッション{}ページ目を全て", page->_page)));
  }
  return notices;
}

std::vector<std::string> NoticesOf(const wire::ResponseMissionClearFameMissionList& news) {
  std::vector<std::string> notices;
  for (const auto& title : news._user_fame_mission_list) {
    const auto* row = master::Find<wire::FameMission>(title->_fame_mission_id);
    // Demands the same two rows as Make, so a mission that the list can't show isn't announced
    // either. No progress is checked, because the reply lists cleared missions.
    if (row && master::Find<wire::FameMissionClearWay>(row->_fame_mission_clear_way_id))
      notices.push_back(Notice(Lines(row->_details)));
  }
  return notices;
}

}  // namespace state
