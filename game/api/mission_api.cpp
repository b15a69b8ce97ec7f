#include "game/api/mission_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/mission.h"

namespace game::MissionApi {

Outcome GetMissionList(std::function<void(const std::map<Mission, MissionData>&)> did_end) {
  return Send<wire::ResponseMissionGetMissionList>(
      wire::RequestMissionGetMissionList{}, true, [=](const auto& reply) {
        std::map<Mission, MissionData> missions;
        if (reply) {
          for (const Mission kind : {Mission::EventMissions, Mission::DailyMissions,
                                     Mission::BeginnerMissions, Mission::FameMissions}) {
            if (auto group = MissionData::CreateMissionData(*reply.record, kind))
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
