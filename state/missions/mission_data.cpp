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

namespace game {
namespace {

using wire::SymbolDefine::Rewardable;
using MaybeMission = std::optional<MissionData>;

std::string Lines(const std::string& text) {
  return base::Replace(text, "#n", "\n");
}

std::optional<ItemData> RewardFor(Rewardable type, uint64_t id) {
  const auto* reward = master::First(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                                     static_cast<int32_t>(type));
  if (!reward) return std::nullopt;
  return ItemData(*reward);
}

// --- single missions ---

// A mission of a day, of an event or of a beginner's page; nothing if its texts or its condition are missing.
MaybeMission Single(Mission kind, Rewardable rewardable, uint64_t id, uint64_t detailId) {
  const auto* detail = master::Get<wire::MissionDetail>(detailId);
  const auto* way = master::First(&wire::MissionClearWay::_mission_detail_id, detailId);
  if (!detail || !way) return std::nullopt;
  MissionData mission;
  mission.MissionType = kind;
  mission.Category = way->_mission_clearable_type;
  mission.MissionId = id;
  mission.ClearWayId = way->_id;
  mission.TitleMsg = Lines(detail->_name);
  mission.DetailMsg = Lines(detail->_details);
  mission.TargetId = way->_mission_clearable_id;
  mission.Value = way->_mission_clearable_line;
  mission.RewardItem = RewardFor(rewardable, id);
  mission.Progress = {0, way->_mission_clearable_count};
  return mission;
}

MaybeMission Make(const wire::DailyMission& row) {
  return Single(Mission::DailyMissions, Rewardable::DailyMissions, row._id, row._mission_detail_id);
}

MaybeMission Make(const wire::BeginnerMission& row) {
  return Single(Mission::BeginnerMissions, Rewardable::BeginnerMissions, row._id, row._mission_detail_id);
}

MaybeMission Make(const wire::EventMission& row) {
  auto mission = Single(Mission::EventMissions, Rewardable::EventMissions, row._id, row._mission_detail_id);
  if (mission) {
    mission->EndTime =
        GameDataInfo::Inst().ScheduleInfo->GetScheduleEndTime(row._event_id, Schedulable::Events);
  }
  return mission;
}

MaybeMission Make(const wire::FameMission& row) {
  const auto* way = master::Get<wire::FameMissionClearWay>(row._fame_mission_clear_way_id);
  if (!way) return std::nullopt;
  MissionData mission;
  mission.MissionType = Mission::FameMissions;
  mission.Category = way->_fame_mission_clearable_type;
  mission.MissionId = row._id;
  mission.ClearWayId = way->_id;
  mission.TitleMsg = Lines(row._name);
  mission.DetailMsg = Lines(row._details);
  mission.TargetId = way->_fame_mission_clearable_id;
  mission.Value = way->_fame_mission_clearable_line;
  mission.RewardItem = RewardFor(Rewardable::FameMissions, row._id);
  mission.Progress = {0, row._fame_mission_clear_way_count};
  return mission;
}

// --- groups ---

// All missions whose row belongs to a group; nothing if there are none.
template <typename Row, typename Of>
MaybeMission Group(wire::Id<Of> Row::*field, std::type_identity_t<wire::Id<Of>> id, Mission kind,
                   Rewardable rewardable, uint64_t groupId) {
  const auto rows = master::All(field, id);
  if (rows.empty()) return std::nullopt;
  MissionData group;
  group.MissionType = kind;
  group.MissionId = groupId;
  group.TitleMsg = group.DetailMsg = "達成報酬";
  group.RewardItem = RewardFor(rewardable, groupId);
  for (const Row* row : rows) {
    if (auto mission = Make(*row)) group.SubMission.push_back(std::move(*mission));
  }
  return group;
}

// The event whose missions are open now.
MaybeMission EventGroup() {
  const uint64_t event = master::GetOpenEventMissionId();
  const auto* row = master::First(&wire::EventMissionGroup::_event_id, event);
  if (!row) return std::nullopt;
  auto group = Group(&wire::EventMission::_event_id, event, Mission::EventMissions,
                     Rewardable::EventMissionGroups, row->_id);
  if (group)
    group->EndTime = GameDataInfo::Inst().ScheduleInfo->GetScheduleEndTime(event, Schedulable::Events);
  return group;
}

// One ladder for each condition, with its lowest goal first.
MaybeMission FameRoot() {
  MissionData root;
  root.MissionType = Mission::FameMissions;
  for (const auto& way : master::Table<wire::FameMissionClearWay>()) {
    MissionData ladder;
    ladder.MissionType = Mission::FameMissions;
    ladder.ClearWayId = way._id;
    for (const auto* row : master::All(&wire::FameMission::_fame_mission_clear_way_id, way._id)) {
      if (auto mission = Make(*row)) ladder.SubMission.push_back(std::move(*mission));
    }
    if (ladder.SubMission.empty()) continue;
    std::ranges::stable_sort(ladder.SubMission, {},
                             [](const MissionData& step) { return step.Progress.Max; });
    ladder.TitleMsg = ladder.DetailMsg = ladder.SubMission.front().TitleMsg;
    root.SubMission.push_back(std::move(ladder));
  }
  if (root.SubMission.empty()) return std::nullopt;
  return root;
}

// --- the player's progress ---

void SetProgress(MissionData& mission, const wire::UserMission& state,
                 const wire::List<wire::UserMissionClearWay>& counts) {
  if (state._clear_flag) {
    mission.Progress.Now = mission.Progress.Max;
    return;
  }
  for (const auto& count : counts) {
    if (count->_user_mission_id != state._id) continue;
    mission.Progress.Now = count->_mission_clear_way_count;
    return;
  }
}

void SetFameProgress(MissionData& root, const wire::List<wire::UserFameMission>& cleared,
                     const wire::List<wire::UserFameMissionClearWay>& counts) {
  for (MissionData& ladder : root.SubMission) {
    for (MissionData& step : ladder.SubMission) {
      const bool done = std::ranges::any_of(
          cleared, [&](const auto& title) { return title->_fame_mission_id == step.MissionId; });
      if (done) step.Progress.Now = step.Progress.Max;
    }
    const auto count = std::ranges::find(counts, ladder.ClearWayId,
                                         [](const auto& it) { return it->_fame_mission_clear_way_id; });
    if (count == counts.end()) continue;
    // Either all goals that are still ahead show the count, or only the next one.
    const auto* shown = master::First(&wire::FameMissionClearableDetail::_fame_mission_clearable_type,
                                      ladder.SubMission.front().Category);
    for (MissionData& step : ladder.SubMission) {
      if (step.IsComplete()) continue;
      step.Progress.Now = (*count)->_fame_mission_clear_way_count;
      if (!shown || !shown->_clear_way_count_insert_flag) break;
    }
  }
}

// --- news of other replies ---

MissionData AllComplete(std::string text) {
  MissionData group;
  group.TitleMsg = group.DetailMsg = std::move(text);
  return group;
}

template <typename Row>
void AddMoved(std::vector<MissionData>& moved, const wire::ResponseMissionProgressMissionList& reply,
              Mission kind) {
  for (const auto& state : reply._user_mission_list) {
    if (kind != state->_mission_category_type) continue;
    const auto* row = master::Get<Row>(state->_mission_category_id);
    auto mission = row ? Make(*row) : std::nullopt;
    if (!mission) continue;
    SetProgress(*mission, *state, reply._user_mission_clear_way_list);
    moved.push_back(std::move(*mission));
  }
}

}  // namespace

NowMaxStruct MissionData::Count() const {
  if (Category != 0) return Progress;
  return {static_cast<int>(std::ranges::count_if(SubMission, &MissionData::IsComplete)),
          static_cast<int>(SubMission.size())};
}

std::optional<MissionData> MissionData::CreateMissionData(const wire::ResponseMissionGetMissionList& reply,
                                                          Mission kind) {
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
  if (!group) return std::nullopt;

  for (const auto& state : reply._user_mission_list) {
    if (kind != state->_mission_category_type) continue;
    const auto mission =
        std::ranges::find(group->SubMission, state->_mission_category_id, &MissionData::MissionId);
    if (mission != group->SubMission.end()) SetProgress(*mission, *state, reply._user_mission_clear_way_list);
  }
  return group;
}

std::vector<MissionData> MissionData::CreateMissionData(const wire::ResponseMissionProgressMissionList& reply,
                                                        Mission kind) {
  std::vector<MissionData> moved;
  if (kind == Mission::EventMissions) {
    AddMoved<wire::EventMission>(moved, reply, kind);
    for (size_t i = 0; i < reply._event_mission_group_condition_list_by_complete.size(); ++i) {
      moved.push_back(AllComplete("イベントミッションを全て"));
    }
  } else if (kind == Mission::DailyMissions) {
    AddMoved<wire::DailyMission>(moved, reply, kind);
    for (size_t i = 0; i < reply._daily_mission_group_condition_id_list_by_complete.size(); ++i) {
      moved.push_back(AllComplete("デイリーミッションを全て"));
    }
  } else if (kind == Mission::BeginnerMissions) {
    AddMoved<wire::BeginnerMission>(moved, reply, kind);
    for (const uint64_t id : reply._beginner_mission_page_condition_id_list_by_complete) {
      if (const auto* page = master::Get<wire::BeginnerMissionPage>(id)) {
        moved.push_back(AllComplete(fmt::format("初心者ミッション{}ページ目を全て", page->_page)));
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
    mission->Progress.Now = mission->Progress.Max;
    won.push_back(std::move(*mission));
  }
  return won;
}

std::vector<std::string> MissionData::GetMissionCompleteString(const std::vector<MissionData>& missions,
                                                               bool withDetail) {
  std::vector<std::string> notices;
  for (const MissionData& mission : missions) {
    if (!mission.IsComplete()) continue;
    const std::string& text = withDetail ? mission.DetailMsg : mission.TitleMsg;
    notices.push_back(fmt::format("【ミッションクリア】\n{}\n達成しました", base::Replace(text, "\n", "")));
  }
  return notices;
}

}  // namespace game
