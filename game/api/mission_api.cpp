#include "game/api/mission_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/mission.h"

namespace game::MissionApi {

OutcomeOf<std::shared_ptr<wire::ResponseMissionGetMissionList>> GetMissionList(bool is_show_connecting) {
  const auto reply = co_await Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{},
                                                                       is_show_connecting);
  co_return reply.record;
}

Outcome EndBeginnerMissions() {
  const bool is_ok = co_await Send(wire::RequestMissionDisplayBeginnerMissionEnd{});
  AnalyticsController::SendTrackEventTutorialOther(AnalyticsController::TrackEvent::TutorialBeginnerClear);
  co_return is_ok;
}

}  // namespace game::MissionApi
