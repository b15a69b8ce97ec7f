#pragma once
// Missions, which the player completes for a reward. The server counts and decides; these are its results.

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/ticks.h"
#include "state/common/tally.h"
#include "state/missions/reward.h"

namespace wire {
struct ResponseMissionClearFameMissionList;
struct ResponseMissionGetMissionList;
struct ResponseMissionProgressMissionList;
}  // namespace wire

namespace state {

using wire::MissionKind;

enum class MissionTopic { Cooking, Layout, Puzzle, Friends, Other };

// Where a mission is done.
enum class MissionPlace {
  Cafe,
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
// The text of the button that leads there.
std::string_view ButtonTextFor(MissionPlace place);

// A single mission, or a group: the missions of a day, of an event or of a page of the notebook, a ladder of
// titles with rising goals, or all ladders.
struct Mission {
  MissionKind kind = MissionKind::DailyMissions;
  uint64_t id = 0;     // its row, or its group's, in the table of its kind
  std::string title;   // short, for a list
  std::string detail;  // all that is to be done
  int way = 0;         // what is counted: a MissionWay, for titles a FameMissionWay; 0: a group
  Tally progress;      // of a single mission
  std::optional<Reward> reward;
  base::DateTime end_time = base::DateTime::Max();  // of an event
  std::vector<Mission> members;                     // of a group

  // The progress; for a group, the number of complete members.
  Tally Count() const;
  bool IsComplete() const { return Count().IsMax(); }

  MissionTopic Topic() const;
  // nullopt for missions that complete by themselves.
  std::optional<MissionPlace> Place() const;
};

// The player's missions, one group of each kind. Kinds without missions are left out.
using Missions = std::map<MissionKind, Mission>;
Missions MissionsOf(const wire::ResponseMissionGetMissionList& reply);

// Any reply may also contain these records. Returns the notices for missions that are done, groups that are
// complete, and titles that the player has won.
std::vector<std::string> NoticesOf(const wire::ResponseMissionProgressMissionList& news);
std::vector<std::string> NoticesOf(const wire::ResponseMissionClearFameMissionList& news);

}  // namespace state
