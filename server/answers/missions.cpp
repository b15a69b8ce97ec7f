// The lists of missions and titles.

#include "server/rules/missions.h"

#include "server/answers/requests.h"
#include "wire/api/mission.h"

namespace server {
namespace {

wire::ResponseMissionGetMissionList GetMissionList(Player& player,
                                                   const wire::RequestMissionGetMissionList&) {
  player.has_counted = true;  // other players may have done something that counts for this one
  FinishMissions(player);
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

void AddMissions(Requests& requests) {
  requests.Add(GetMissionList);
  requests.Add(DisplayBeginnerMissionEnd);
}

}  // namespace server
