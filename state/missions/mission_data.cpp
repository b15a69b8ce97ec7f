/*
 * Builds missions and their groups from the master tables, then lays the player's state from the
 * server over them. The Make overloads turn one row into a MissionData with progress 0; Group,
 * EventGroup and FameRoot gather these, and SetProgress or SetFameProgress fills in the counts. A
 * full list starts from the tables and looks for matching states, while the news in other replies
 * starts from the states and looks up the rows. A row whose condition is missing is dropped
 * without an error. GetMissionCompleteString makes notices of the missions that are complete.
 */
#include "state/missions/mission_data.h"

#include <fmt/format.h>

#include <algorithm>

#include "base/text.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master_lookups.h"
#include "wire/api/mission.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_schedules.h"

namespace state {
namespace {

using wire::SymbolDefine::Rewardable;
using MaybeMission = std::optional<MissionData>;

// The tables write a line break as "#n", so "A#nB" becomes two lines. GetMissionCompleteString
// takes the breaks out again.
std::string Lines(const std::string& text) {
  return base::Replace(text, "#n", "\n");
}

std::optional<ItemData> RewardFor(Rewardable type, uint64_t id) {
  // Id and type must both match, since an id alone doesn't tell a mission from a group or one kind
  // from another. Without a reward row the mission is still made, just with no reward.
  const auto* reward = master::First(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                                     static_cast<int32_t>(type));
  if (!reward) return std::nullopt;
  return ItemData(*reward);
}

// --- single missions ---

// A mission of a day, of an event or of a beginner's page; nothing if its texts or its condition are missing.
MaybeMission Single(Mission kind, Rewardable rewardable, uint64_t id, uint64_t detail_id) {
  const auto* detail = master::Get<wire::MissionDetail>(detail_id);
  // Only the first condition found for the detail is used.
  const auto* way = master::First(&wire::MissionClearWay::_mission_detail_id, detail_id);
  if (!detail || !way) return std::nullopt;
  MissionData mission;
  mission.mission_type = kind;
  // Count() takes a category of 0 for a group and would then ignore progress, so a single mission
  // needs another value here.
  mission.category = way->_mission_clearable_type;
  mission.mission_id = id;
  mission.clear_way_id = way->_id;
  mission.title_message = Lines(detail->_name);
  mission.detail_message = Lines(detail->_details);
  mission.target_id = way->_mission_clearable_id;
  mission.value = way->_mission_clearable_line;
  // The reward hangs on the mission's own id, not on detail_id, so missions that share a detail
  // can still differ in reward.
  mission.reward_item = RewardFor(rewardable, id);
  mission.progress = {0, way->_mission_clearable_count};
  return mission;
}

// The row type picks the overload, so Group and AddMoved can call Make(*row) without knowing the
// kind.
MaybeMission Make(const wire::DailyMission& row) {
  return Single(Mission::DailyMissions, Rewardable::DailyMissions, row._id, row._mission_detail_id);
}

MaybeMission Make(const wire::BeginnerMission& row) {
  return Single(Mission::BeginnerMissions, Rewardable::BeginnerMissions, row._id, row._mission_detail_id);
}

MaybeMission Make(const wire::EventMission& row) {
  auto mission = Single(Mission::EventMissions, Rewardable::EventMissions, row._id, row._mission_detail_id);
  if (mission) {
    mission->end_time =
        GameDataInfo::Inst().schedule_info->GetScheduleEndTime(row._event_id, Schedulable::Events);
  }
  return mission;
}

// A title has its texts and goal in its own row and only the condition in the clear way. So titles
// with the goals 10 and 50 can share one clear way, and FameRoot makes a ladder of them.
MaybeMission Make(const wire::FameMission& row) {
  const auto* way = master::Get<wire::FameMissionClearWay>(row._fame_mission_clear_way_id);
  if (!way) return std::nullopt;
  MissionData mission;
  mission.mission_type = Mission::FameMissions;
  mission.category = way->_fame_mission_clearable_type;
  mission.mission_id = row._id;
  mission.clear_way_id = way->_id;
  mission.title_message = Lines(row._name);
  mission.detail_message = Lines(row._details);
  mission.target_id = way->_fame_mission_clearable_id;
  mission.value = way->_fame_mission_clearable_line;
  mission.reward_item = RewardFor(Rewardable::FameMissions, row._id);
  mission.progress = {0, row._fame_mission_clear_way_count};
  return mission;
}

// --- groups ---

// All missions whose row belongs to a group; nothing if there are none.
template <typename Row, typename Of>
MaybeMission Group(wire::Id<Of> Row::*field, std::type_identity_t<wire::Id<Of>> id, Mission kind,
                   Rewardable rewardable, uint64_t group_id) {
  // Of is deduced from field alone. type_identity_t keeps id out of the deduction, so the plain
  // uint64_t that EventGroup passes can convert.
  const auto rows = master::All(field, id);
  if (rows.empty()) return std::nullopt;
  MissionData group;
  group.mission_type = kind;
  group.mission_id = group_id;
  group.title_message = group.detail_message = "達成報酬";
  group.reward_item = RewardFor(rewardable, group_id);
  // Rows that Make turns down don't count towards the maximum: with 5 rows and one dropped, the
  // group counts up to 4. The group's category stays 0, which makes Count() look at the members.
  for (const Row* row : rows) {
    if (auto mission = Make(*row)) group.sub_mission.push_back(std::move(*mission));
  }
  return group;
}

// The event whose missions are open now.
MaybeMission EventGroup() {
  const uint64_t event = master::GetOpenEventMissionId();
  const auto* row = master::First(&wire::EventMissionGroup::_event_id, event);
  if (!row) return std::nullopt;
  // The members are found by the event's id, but the reward belongs to the id of the group row.
  auto group = Group(&wire::EventMission::_event_id, event, Mission::EventMissions,
                     Rewardable::EventMissionGroups, row->_id);
  if (group)
    group->end_time = GameDataInfo::Inst().schedule_info->GetScheduleEndTime(event, Schedulable::Events);
  return group;
}

// One ladder for each condition, with its lowest goal first.
MaybeMission FameRoot() {
  MissionData root;
  root.mission_type = Mission::FameMissions;
  for (const auto& way : master::Table<wire::FameMissionClearWay>()) {
    MissionData ladder;
    ladder.mission_type = Mission::FameMissions;
    // A ladder is a group, yet it keeps this id because SetFameProgress finds its count by it.
    ladder.clear_way_id = way._id;
    for (const auto* row : master::All(&wire::FameMission::_fame_mission_clear_way_id, way._id)) {
      if (auto mission = Make(*row)) ladder.sub_mission.push_back(std::move(*mission));
    }
    // SetFameProgress reads the front of each ladder, so an empty one must not get in.
    if (ladder.sub_mission.empty()) continue;
    // Goals of 100, 10 and 50 become 10, 50, 100. SetFameProgress relies on this order to find the
    // next goal, and the ladder takes its title from the lowest one, so the sort comes first.
    std::ranges::stable_sort(ladder.sub_mission, {},
                             [](const MissionData& step) { return step.progress.max; });
    ladder.title_message = ladder.detail_message = ladder.sub_mission.front().title_message;
    root.sub_mission.push_back(std::move(ladder));
  }
  if (root.sub_mission.empty()) return std::nullopt;
  return root;
}

// --- the player's progress ---

void SetProgress(MissionData& mission, const wire::UserMission& state,
                 const wire::List<wire::UserMissionClearWay>& counts) {
  // The clear flag outranks the counts: the mission shows its full goal even if no count came with
  // it.
  if (state._clear_flag) {
    mission.progress.now = mission.progress.max;
    return;
  }
  for (const auto& count : counts) {
    // Counts refer to the id of the player's own record, not to the mission's row. Without a match
    // the progress stays at 0.
    if (count->_user_mission_id != state._id) continue;
    mission.progress.now = count->_mission_clear_way_count;
    return;
  }
}

void SetFameProgress(MissionData& root, const wire::List<wire::UserFameMission>& cleared,
                     const wire::List<wire::UserFameMissionClearWay>& counts) {
  for (MissionData& ladder : root.sub_mission) {
    for (MissionData& step : ladder.sub_mission) {
      // Won titles are filled first, so that the loop below can pass over them and start at the
      // goals still ahead.
      const bool done = std::ranges::any_of(
          cleared, [&](const auto& title) { return title->_fame_mission_id == step.mission_id; });
      if (done) step.progress.now = step.progress.max;
    }
    const auto count = std::ranges::find(counts, ladder.clear_way_id,
                                         [](const auto& it) { return it->_fame_mission_clear_way_id; });
    if (count == counts.end()) continue;
    // Either all goals that are still ahead show the count, or only the next one.
    const auto* shown = master::First(&wire::FameMissionClearableDetail::_fame_mission_clearable_type,
                                      ladder.sub_mission.front().category);
    // With goals 10, 50 and 100, the first one won and a count of 30, the flag gives 30/50 and
    // 30/100. Without the flag, or without a row for this category, it gives 30/50 and leaves the
    // last at 0/100.
    for (MissionData& step : ladder.sub_mission) {
      if (step.IsComplete()) continue;
      step.progress.now = (*count)->_fame_mission_clear_way_count;
      if (!shown || !shown->_clear_way_count_insert_flag) break;
    }
  }
}

// --- news of other replies ---

MissionData AllComplete(std::string text) {
  // Category 0 and no members make Count() return 0 of 0, so the notice appears only as long as
  // IsMax() holds for that. The text stops mid-sentence; GetMissionCompleteString adds the verb.
  MissionData group;
  group.title_message = group.detail_message = std::move(text);
  return group;
}

template <typename Row>
void AddMoved(std::vector<MissionData>& moved, const wire::ResponseMissionProgressMissionList& reply,
              Mission kind) {
  for (const auto& state : reply._user_mission_list) {
    // The list mixes kinds, and the id below is only meaningful in the table of its own kind. Row
    // and kind must therefore belong together.
    if (kind != state->_mission_category_type) continue;
    const auto* row = master::Get<Row>(state->_mission_category_id);
    auto mission = row ? Make(*row) : std::nullopt;
    if (!mission) continue;
    // What has moved need not be complete; GetMissionCompleteString leaves out the rest.
    SetProgress(*mission, *state, reply._user_mission_clear_way_list);
    moved.push_back(std::move(*mission));
  }
}

}  // namespace

NowMaxStruct MissionData::Count() const {
  // Groups count one level down, and each member counts its own: the root of the titles shows
  // complete ladders, a ladder shows complete steps. A group with 3 of 5 members complete gives 3
  // of 5.
  if (category != 0) return progress;
  return {static_cast<int>(std::ranges::count_if(sub_mission, &MissionData::IsComplete)),
          static_cast<int>(sub_mission.size())};
}

std::optional<MissionData> MissionData::CreateMissionData(const wire::ResponseMissionGetMissionList& reply,
                                                          Mission kind) {
  // Titles have records of their own in the reply and two levels of groups, so they don't go
  // through the matching below.
  if (kind == Mission::FameMissions) {
    auto root = FameRoot();
    if (root) SetFameProgress(*root, reply._user_fame_mission_list, reply._user_fame_mission_clear_way_list);
    return root;
  }

  MaybeMission group;
  const auto& day = reply._user_daily_mission_group_condition_data;
  const auto& page = reply._user_beginner_mission_page_condition_data;
  if (kind == Mission::EventMissions) {
    group = EventGroup();
  } else if (kind == Mission::DailyMissions && day) {
    group = Group(&wire::DailyMission::_daily_mission_group_id, day->_daily_mission_group_id, kind,
                  Rewardable::DailyMissionGroups, day->_daily_mission_group_id);
  } else if (kind == Mission::BeginnerMissions && page) {
    group = Group(&wire::BeginnerMission::_beginner_mission_page_id, page->_beginner_mission_page_id, kind,
                  Rewardable::BeginnerMissionPages, page->_beginner_mission_page_id);
  }
  // Ends here if the reply names no day or page, if no event group is found, or if the group has
  // no rows.
  if (!group) return std::nullopt;

  for (const auto& state : reply._user_mission_list) {
    if (kind != state->_mission_category_type) continue;
    // States of missions outside the current group find no match and are skipped. Members without
    // a state keep progress 0.
    const auto mission =
        std::ranges::find(group->sub_mission, state->_mission_category_id, &MissionData::mission_id);
    if (mission != group->sub_mission.end())
      SetProgress(*mission, *state, reply._user_mission_clear_way_list);
  }
  return group;
}

std::vector<MissionData> MissionData::CreateMissionData(const wire::ResponseMissionProgressMissionList& reply,
                                                        Mission kind) {
  std::vector<MissionData> moved;
  if (kind == Mission::EventMissions) {
    AddMoved<wire::EventMission>(moved, reply, kind);
    // Only the number of records matters here: each gives the same notice, after those of the
    // single missions.
    for (size_t i = 0; i < reply._event_mission_group_condition_list_by_complete.size(); ++i) {
      moved.push_back(AllComplete("イベントミッションを、ぜんぶ"));
    }
  } else if (kind == Mission::DailyMissions) {
    AddMoved<wire::DailyMission>(moved, reply, kind);
    for (size_t i = 0; i < reply._daily_mission_group_condition_id_list_by_complete.size(); ++i) {
      moved.push_back(AllComplete("デイリーミッションを、ぜんぶ"));
    }
  } else if (kind == Mission::BeginnerMissions) {
    AddMoved<wire::BeginnerMission>(moved, reply, kind);
    // The notice names the page number, which is not the id, so a page missing from the table
    // gives no notice.
    for (const uint64_t id : reply._beginner_mission_page_condition_id_list_by_complete) {
      if (const auto* page = master::Get<wire::BeginnerMissionPage>(id)) {
        moved.push_back(AllComplete(fmt::format("はじめてノートの{}ページめを、ぜんぶ", page->_page)));
      }
    }
  }
  return moved;
}

std::vector<MissionData> MissionData::CreateFameMissionData(
    const wire::ResponseMissionClearFameMissionList& reply) {
  std::vector<MissionData> won;
  for (const auto& title : reply._user_fame_mission_list) {
    const auto* row = master::Get<wire::FameMission>(title->_fame_mission_id);
    auto mission = row ? Make(*row) : std::nullopt;
    if (!mission) continue;
    // The reply lists these titles as won, so the goal is filled in without a count; otherwise
    // IsComplete() would see 0 and the notice would be lost.
    mission->progress.now = mission->progress.max;
    won.push_back(std::move(*mission));
  }
  return won;
}

std::vector<std::string> MissionData::GetMissionCompleteString(const std::vector<MissionData>& missions,
                                                               bool with_detail) {
  std::vector<std::string> notices;
  for (const MissionData& mission : missions) {
    if (!mission.IsComplete()) continue;
    const std::string& text = with_detail ? mission.detail_message : mission.title_message;
    // Breaks made for the mission list would split the name, so they go: a title of "A" and "B" on
    // two lines reads "AB" between the fixed first and last lines.
    notices.push_back(fmt::format("【ミッションクリア】\n{}\n達成しました", base::Replace(text, "\n", "")));
  }
  return notices;
}

}  // namespace state
