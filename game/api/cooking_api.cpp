#include "game/api/cooking_api.h"

#include "game/api/cafe_api.h"
#include "game/frame/analytics_controller.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/api/cooking.h"
#include "wire/result_codes.h"

namespace game::CookingApi {

using AnalyticsController::SpendCategory;

Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dishId, DidSucceed didEnd) {
  return Send(wire::RequestCookingSet{stove, dishId}, true, didEnd);
}

Outcome Get(wire::Id<wire::UserCooking> cooking, DidSucceed didEnd) {
  return Send(wire::RequestCookingGet{cooking}, true, didEnd);
}

Outcome Discard(wire::Id<wire::UserCooking> cooking, DidSucceed didEnd) {
  return Send(wire::RequestCookingDiscard{cooking}, true, didEnd);
}

Outcome StockDiscard(wire::Id<wire::Dish> dishId, DidSucceed didEnd) {
  return Send(wire::RequestCookingStockDiscard{dishId}, true, didEnd);
}

Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove, DidSucceed didEnd) {
  return Transmit(wire::RequestCookingPromptlyComplete{stove}, [=](const BRMResponse& reply) {
    // A friend's help has made it ready sooner than the game knows.
    if (reply.ResultCode() == wire::ResponseCodeDefine::ResponseCode::CookingAlreadyComplete)
      CafeApi::Sync(true);
    Tell(didEnd, reply.ResultCode() == 0);
  });
}

Outcome CookingHelp(wire::Id<wire::User> userId, wire::Id<wire::UserCafeFurniture> stove, Done didSuccess,
                    Done didFail) {
  return Send<wire::ResponseCookingHelp>(
      wire::RequestCookingHelp{stove, userId}, true, [=](const auto& reply) {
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

Outcome TouchNpcCooking(Done didOk, Done didNotEnough) {
  return Send<wire::ResponseCookingTouchNpcCooking>(wire::RequestCookingTouchNpcCooking{}, true,
                                                    [=](const auto& reply) {
                                                      if (!reply) return Tell(didNotEnough);
                                                      Tell(didOk);
                                                    });
}

}  // namespace game::CookingApi
