#pragma once
// Missions.

#include "game/api/api_base.h"

namespace wire {
struct ResponseMissionGetMissionList;
}

namespace game::MissionApi {

using namespace api;

// All that state::MissionsOf needs; null if the server doesn't say.
OutcomeOf<std::shared_ptr<wire::ResponseMissionGetMissionList>> GetMissionList(Cup cup);
// The player has seen the party for his full notebook.
Outcome EndBeginnerMissions();

}  // namespace game::MissionApi
