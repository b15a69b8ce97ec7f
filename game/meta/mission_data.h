#pragma once
// Missions and their groups.

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "game/frame/now_max_struct.h"
#include "game/meta/item_data.h"

namespace wire {
struct BeginnerMission;
struct DailyMission;
struct EventMission;
struct FameMission;
struct ResponseMissionClearFameMissionList;
struct ResponseMissionGetMissionList;
struct ResponseMissionProgressMissionList;
}  // namespace wire

namespace game {

using wire::SymbolDefine::Mission;

// Either one mission, or a group: the missions of a day, of an event or of a beginner's page, a ladder of
// titles with rising goals, or all ladders. A group's progress counts its members that are complete. The
// server counts and decides; this shows it.
class MissionData {
 public:
  enum class IconCategoryType { Cooking = 0, Layout = 1, Puzzle = 2, Friend = 3, Etc = 4 };

  Mission MissionType = Mission::DailyMissions;
  // What it counts: a MissionClearWay, for titles a FameMissionClearWay. 0 for groups.
  int Category = 0;
  uint64_t MissionId = 0;  // its master row, or the group's
  uint64_t ClearWayId = 0;
  std::string TitleMsg;
  std::string DetailMsg;
  uint64_t TargetId = 0;  // what it is about: a dish, a stage …
  int Value = 0;          // a line to reach, such as a score
  std::optional<ItemData> RewardItem;
  base::DateTime EndTime = base::DateTime::Max();  // of the event
  std::vector<MissionData> SubMission;

  NowMaxStruct Count() const;
  bool IsComplete() const { return Count().IsMax(); }
  IconCategoryType GetIconType() const;

  // --- the player's missions of a kind, with their progress; nothing if there are none ---
  static std::optional<MissionData> CreateMissionData(const wire::ResponseMissionGetMissionList& reply,
                                                      Mission kind);
  // --- what has moved or was cleared, as other replies tell on the side ---
  static std::vector<MissionData> CreateMissionData(const wire::ResponseMissionProgressMissionList& reply,
                                                    Mission kind);
  static std::vector<MissionData> CreateFameMissionData(
      const wire::ResponseMissionClearFameMissionList& reply);
  // The notices for those that are complete, with their titles or their details.
  static std::vector<std::string> GetMissionCompleteString(const std::vector<MissionData>& missions,
                                                           bool withDetail = false);

 private:
  NowMaxStruct count_;
};

}  // namespace game
