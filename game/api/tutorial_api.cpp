#include "game/api/tutorial_api.h"

#include "game/frame/analytics_controller.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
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
    const Answer<wire::ResponseTutorialFirstGacha> step(reply);
    if (step) GameDataInfo::Inst().Tutorial->UpdateFirst(step->_user_first_tutorial_data);
    Tell(didOk, Answer<wire::ResponseRewardRewardList>(reply).record);
  });
}

Outcome NextAvatar(const AvatarApi::Worn& equipped, Done didEnd) {
  return Send<wire::ResponseTutorialNextAvatar>(
      wire::RequestTutorialNextAvatar{AvatarApi::ChangedPartToJson(equipped)}, true, [=](const auto& reply) {
        if (reply) {
        }
        Tell(didEnd);
      });
}

Outcome FirstFinished(bool isShowConnecting, Done didEnd) {
  return Send<wire::ResponseTutorialFirstFinished>(
      wire::RequestTutorialFirstFinished{}, isShowConnecting, [=](const auto& reply) {
        if (reply) {
          const GameDataInfo& player = GameDataInfo::Inst();
          player.Tutorial->UpdateFirst(reply->_user_first_tutorial_data);
          player.User->UpdateTimeData(reply->_user_data.get());
          if (reply->_user_data) {
            player.Deck->UpdateData(*reply->_user_data);
            player.StageInfo->UpdateData(*reply->_user_data);
            player.Tutorial->UpdateUser(*reply->_user_data);
          }
        }
        Tell(didEnd);
      });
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
