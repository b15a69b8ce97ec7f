#include "game/api/mission_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/mission.h"

namespace game::MissionApi {

Outcome GetMissionList(std::function<void(const std::map<state::Mission, state::MissionData>&)> did_end) {
  return Send<wire::ResponseMissionGetMissionList>(
      wire::RequestMissionGetMissionList{}, true, [=](const auto& reply) {
        std::map<state::Mission, state::MissionData> missions;
        if (reply) {
          for (const state::Mission kind : {state::Mission::EventMissions, state::Mission::DailyMissions,
                                            state::Mission::BeginnerMissions, state::Mission::FameMissions}) {
            if (auto group = state::MissionData::CreateMissionData(*reply.record, kind))
              missions.emplace(kind, *group);
          }
        }
        Tell(did_end, missions);
      });
}

Outcome GetBeginnerMissionDisplay(std::function<void(bool, bool)> did_end) {
  return Send<wire::ResponseMissionGetMissionList>(
      wire::RequestMissionGetMissionList{}, false, [=](const auto& reply) {
        const auto beginner = reply ? reply->_user_beginner_mission_page_condition_data : nullptr;
        if (!beginner) return Tell(did_end, false, false);
        Tell(did_end, beginner->_beginner_mission_page_id == 0, beginner->_display_end);
      });
}

Outcome DisplayBeginnerMissionEnd(Done did_end) {
  return Send(wire::RequestMissionDisplayBeginnerMissionEnd{}, true, Done([=] {
                AnalyticsController::SendTrackEventTutorialOther(
                    AnalyticsController::TrackEvent::TutorialBeginnerClear);
                Tell(did_end);
              }));
}

}  // namespace game::MissionApi
