#include "game/api/tutorial_api.h"

#include "game/net/analytics_controller.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "wire/api/reward.h"
#include "wire/api/tutorial.h"

namespace game::TutorialApi {

Outcome GetList(bool isShowConnecting, Done didOk) {
  return Send<wire::ResponseTutorialGetList>(
      wire::RequestTutorialGetList{}, isShowConnecting, [=](const auto& reply) {
        if (reply) {
          GameDataInfo::Inst().Tutorial->ReplaceAchieves(reply->_user_achieved_tutorial_list);
        }
        Tell(didOk);
      });
}

Outcome NextFirst(Done didEnd) {
  return Send<wire::ResponseTutorialNextFirst>(
      wire::RequestTutorialNextFirst{}, true, [=](const auto& reply) {
        if (reply && reply->_user_first_tutorial_data) {
          AnalyticsController::SendTrackEventTutorial(
              reply->_user_first_tutorial_data->_next_first_tutorial_step_type - 1);
        }
        Tell(didEnd);
      });
}

Outcome FirstGacha(wire::Id<wire::TutorialGacha> gachaId,
                   std::function<void(const std::shared_ptr<wire::ResponseRewardRewardList>&)> didOk) {
  return Transmit(wire::RequestTutorialFirstGacha{gachaId}, [=](const BRMResponse& reply) {
    Tell(didOk, Answer<wire::ResponseRewardRewardList>(reply).record);
  });
}

Outcome NextAvatar(const AvatarApi::Worn& equipped, Done didEnd) {
  return Send(wire::RequestTutorialNextAvatar{AvatarApi::ChangedPartToJson(equipped)}, true, didEnd);
}

Outcome FirstFinished(bool isShowConnecting, Done didEnd) {
  return Send(wire::RequestTutorialFirstFinished{}, isShowConnecting, didEnd);
}

Outcome Achieve(wire::SymbolDefine::AchievedTutorial type, Done didOk) {
  return Send<wire::ResponseTutorialAchieve>(
      wire::RequestTutorialAchieve{static_cast<int32_t>(type)}, true, [=](const auto& reply) {
        if (type == AchievedTutorial::FoodAndPuzzle) {
          AnalyticsController::SendTrackEventTutorialOther(
              AnalyticsController::TrackEvent::TutorialPuzzleClear);
        }
        if (reply) GameDataInfo::Inst().Tutorial->UpdateAchieveTryAdd(reply->_user_achieved_tutorial_data);
        Tell(didOk);
      });
}

}  // namespace game::TutorialApi
