/*
 * Fetches the missions and reports the end of the beginner missions.
 */
#include "game/api/mission_api.h"

#include "game/net/analytics.h"
#include "wire/api/mission.h"

namespace game::MissionApi {

OutcomeOf<std::shared_ptr<wire::ResponseMissionGetMissionList>> GetMissionList(Cup cup) {
  const auto reply =
      co_await Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{}, cup);
  co_return reply.record;
}

Outcome EndBeginnerMissions() {
  const bool is_ok = co_await Send(wire::RequestMissionDisplayBeginnerMissionEnd{});
  // Sent whether or not the server accepted the request, so the event does not prove success;
  // is_ok does.
  Analytics::SendTrackEventTutorialOther(Analytics::TrackEvent::TutorialBeginnerClear);
  co_return is_ok;
}

}  // namespace game::MissionApi
