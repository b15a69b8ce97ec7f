#include "game/api/cooking_api.h"

#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "game/frame/analytics_controller.h"
#include "wire/api/cooking.h"

namespace game::CookingApi {

using AnalyticsController::SpendCategory;

void Set(uint64_t stove, uint64_t dishId, DidSucceed didEnd) {
  Send(wire::RequestCookingSet{stove, dishId}, true, didEnd);
}

void Get(uint64_t cooking, DidSucceed didEnd) {
  Send(wire::RequestCookingGet{cooking}, true, didEnd);
}

void Discard(uint64_t cooking, DidSucceed didEnd) {
  Send(wire::RequestCookingDiscard{cooking}, true, didEnd);
}

void StockDiscard(uint64_t dishId, DidSucceed didEnd) {
  Send(wire::RequestCookingStockDiscard{dishId}, true, didEnd);
}

void PromptlyComplete(uint64_t stove, DidSucceed didEnd) {
  Send(wire::RequestCookingPromptlyComplete{stove}, true, didEnd);
}

void CookingHelp(uint64_t userId, uint64_t stove, Done didSuccess, Done didFail) {
  Send<wire::ResponseCookingHelp>(wire::RequestCookingHelp{stove, userId}, true, [=](const auto& reply) {
    if (reply.code != 0) return Tell(didFail);
    if (reply) {
      AnalyticsController::SendSpend(SpendCategory::HelpOtherDish, "料理お手伝い");
      UserInfo& user = *GameDataInfo::Inst().User;
      user.UpdateHelpCount(reply->_user_assist_data.get());
      if (reply->_user_assistable_detail_data) {
        user.UserStatus.UpdateAssistTodayList(*reply->_user_assistable_detail_data);
      }
    }
    Tell(didSuccess);
  });
}

void TouchNpcCooking(Done didOk, Done didNotEnough) {
  Send<wire::ResponseCookingTouchNpcCooking>(
      wire::RequestCookingTouchNpcCooking{}, true, [=](const auto& reply) {
        if (!reply) return Tell(didNotEnough);
        Tell(didOk);
      });
}

}  // namespace game::CookingApi
