#include "game/api/tutorial_api.h"

#include "game/net/analytics_controller.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "wire/api/tutorial.h"

namespace game::TutorialApi {

Outcome GetList(bool is_show_connecting, Done did_ok) {
  return Send<wire::ResponseTutorialGetList>(
      wire::RequestTutorialGetList{}, is_show_connecting, [=](const auto& reply) {
        if (reply) {
          state::GameDataInfo::Inst().tutorial->ReplaceAchieved(reply->_user_achieved_tutorial_list);
        }
        Tell(did_ok);
      });
}

Outcome NextFirst(Done did_end) {
  return Send<wire::ResponseTutorialNextFirst>(
      wire::RequestTutorialNextFirst{}, true, [=](const auto& reply) {
        if (reply && reply->_user_first_tutorial_data) {
          AnalyticsController::SendTrackEventTutorial(
              reply->_user_first_tutorial_data->_next_first_tutorial_step_type - 1);
        }
        Tell(did_end);
      });
}

Outcome FirstGacha(wire::Id<wire::TutorialGacha> gacha) {
  return Send(wire::RequestTutorialFirstGacha{gacha});
}

Outcome NextAvatar(const AvatarApi::Worn& equipped) {
  return Send(wire::RequestTutorialNextAvatar{AvatarApi::ChangedPartToJson(equipped)});
}

Outcome FirstFinished(bool is_show_connecting, Done did_end) {
  return Send(wire::RequestTutorialFirstFinished{}, is_show_connecting, did_end);
}

Outcome Achieve(wire::SymbolDefine::AchievedTutorial type, Done did_ok) {
  return Send<wire::ResponseTutorialAchieve>(
      wire::RequestTutorialAchieve{static_cast<int32_t>(type)}, true, [=](const auto& reply) {
        if (type == state::AchievedTutorial::FoodAndPuzzle) {
          AnalyticsController::SendTrackEventTutorialOther(
              AnalyticsController::TrackEvent::TutorialPuzzleClear);
        }
        if (reply) state::GameDataInfo::Inst().tutorial->AddAchieved(reply->_user_achieved_tutorial_data);
        Tell(did_ok);
      });
}

}  // namespace game::TutorialApi
