#include "game/api/cooking_api.h"

#include "game/api/cafe_api.h"
#include "game/net/analytics_controller.h"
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
        if (reply) AnalyticsController::SendSpend(SpendCategory::HelpOtherDish, "料理お手伝い");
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
