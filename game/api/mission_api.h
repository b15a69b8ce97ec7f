#pragma once
// Missions.

#include <memory>

#include "game/api/api_base.h"

namespace wire {
struct ResponseMissionGetMissionList;
}

namespace game::MissionApi {

using namespace api;

// The reply that state::MissionsOf needs; null if the request failed.
OutcomeOf<std::shared_ptr<wire::ResponseMissionGetMissionList>> GetMissionList(Cup cup);
// The player has seen the party for the full notebook.
Outcome EndBeginnerMissions();

}  // namespace game::MissionApi
