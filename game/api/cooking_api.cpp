#include "game/api/cooking_api.h"

#include "game/api/cafe_api.h"
#include "game/net/analytics_controller.h"
#include "wire/api/cooking.h"
#include "wire/result_codes.h"

namespace game::CookingApi {

using AnalyticsController::SpendCategory;

Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dish_id, DidSucceed did_end) {
  return Send(wire::RequestCookingSet{stove, dish_id}, true, did_end);
}

Outcome Get(wire::Id<wire::UserCooking> cooking, DidSucceed did_end) {
  return Send(wire::RequestCookingGet{cooking}, true, did_end);
}

Outcome Discard(wire::Id<wire::UserCooking> cooking, DidSucceed did_end) {
  return Send(wire::RequestCookingDiscard{cooking}, true, did_end);
}

Outcome StockDiscard(wire::Id<wire::Dish> dish_id, DidSucceed did_end) {
  return Send(wire::RequestCookingStockDiscard{dish_id}, true, did_end);
}

Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove, DidSucceed did_end) {
  return Transmit(wire::RequestCookingPromptlyComplete{stove}, [=](const BRMResponse& reply) {
    // A friend's help has made it ready sooner than the game knows.
    if (reply.ResultCode() == wire::ResponseCodeDefine::ResponseCode::CookingAlreadyComplete)
      CafeApi::Sync(true);
    Tell(did_end, reply.ResultCode() == 0);
  });
}

Outcome CookingHelp(wire::Id<wire::User> user_id, wire::Id<wire::UserCafeFurniture> stove, Done did_success,
                    Done did_fail) {
  return Send<wire::ResponseCookingHelp>(
      wire::RequestCookingHelp{stove, user_id}, true, [=](const auto& reply) {
        if (reply.code != 0) return Tell(did_fail);
        if (reply) AnalyticsController::SendSpend(SpendCategory::HelpOtherDish, "料理お手伝い");
        Tell(did_success);
      });
}

Outcome TouchNpcCooking(Done did_ok, Done did_not_enough) {
  return Send<wire::ResponseCookingTouchNpcCooking>(wire::RequestCookingTouchNpcCooking{}, true,
                                                    [=](const auto& reply) {
                                                      if (!reply) return Tell(did_not_enough);
                                                      Tell(did_ok);
                                                    });
}

}  // namespace game::CookingApi
