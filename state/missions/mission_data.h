#pragma once
// Missions and their groups.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/ticks.h"
#include "state/common/now_max_struct.h"
#include "state/missions/item_data.h"

namespace wire {
struct ResponseMissionClearFameMissionList;
struct ResponseMissionGetMissionList;
struct ResponseMissionProgressMissionList;
}  // namespace wire

namespace state {

using wire::SymbolDefine::Mission;

// Where the player goes to do a mission.
struct MissionGoTo {
  enum class Place {
    Cafe,  // where the player is already
    RecipeList,
    StockList,
    Puzzle,
    EditLayout,
    PlayerInfo,
    VisitRandom,
    Takeout,
    OrderList,
    Gacha,
    AvatarModify
  };
  Place place;
  std::string_view text;  // of the button
};

// Either one mission, or a group: the missions of a day, of an event or of a beginner's page, a ladder of
// titles with rising goals, or all ladders. The server counts and decides; this shows it.
class MissionData {
 public:
  enum class IconCategoryType { Cooking = 0, Layout = 1, Puzzle = 2, Friend = 3, Etc = 4 };

  Mission mission_type = Mission::DailyMissions;
  int category = 0;  // what it counts: a MissionClearWay, for titles a FameMissionClearWay; 0 for a group
  uint64_t mission_id = 0;  // its master row, or its group's
  uint64_t clear_way_id = 0;
  std::string title_message;
  std::string detail_message;
  uint64_t target_id = 0;  // what it is about: a dish, a stage …
  int value = 0;           // a line to reach, such as a score
  std::optional<ItemData> reward_item;
  base::DateTime end_time = base::DateTime::Max();  // of the event
  std::vector<MissionData> sub_mission;
  NowMaxStruct progress;  // of a single mission

  // Progress; of a group, how many of its members are complete.
  NowMaxStruct Count() const;
  bool IsComplete() const { return Count().IsMax(); }

  IconCategoryType GetIconType() const;
  // Nothing for what happens by itself.
  std::optional<MissionGoTo> GetGoTo() const;

  // The player's missions of a kind with their progress. Nothing if there are none now.
  static std::optional<MissionData> CreateMissionData(const wire::ResponseMissionGetMissionList& reply,
                                                      Mission kind);
  // The missions of a kind that have moved, and the groups that are complete, as other replies tell beside
  // their own news.
  static std::vector<MissionData> CreateMissionData(const wire::ResponseMissionProgressMissionList& reply,
                                                    Mission kind);
  // The titles that the player has just won.
  static std::vector<MissionData> CreateFameMissionData(
      const wire::ResponseMissionClearFameMissionList& reply);
  // The notices for those that are complete; they name the title or the detail.
  static std::vector<std::string> GetMissionCompleteString(const std::vector<MissionData>& missions,
                                                           bool with_detail = false);
};

}  // namespace state
