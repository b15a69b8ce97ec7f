#pragma once
// Missions.

#include <map>

#include "game/api/api_base.h"
#include "state/missions/mission_data.h"

namespace game::MissionApi {

using namespace api;

// The player's missions of each kind that has some now.
Outcome GetMissionList(std::function<void(const std::map<state::Mission, state::MissionData>&)> did_end);
// Whether the beginner's missions are over, and whether the player has seen that.
Outcome GetBeginnerMissionDisplay(std::function<void(bool is_finished, bool is_seen)> did_end = {});
// The player has seen it.
Outcome DisplayBeginnerMissionEnd(Done did_end = {});

}  // namespace game::MissionApi
