#include "game/api/user_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/user.h"
#include "wire/result_codes.h"

namespace game::UserApi {

using AnalyticsController::SpendCategory;
using wire::ResponseCodeDefine::ResponseCode;

Outcome ProfileUpdate(std::string name, std::string cafeName, std::string greeting, Done didOk,
                      Done didNgWord, Done didNgEmotion) {
  return Send<wire::ResponseUserProfileUpdate>(
      wire::RequestUserProfileUpdate{std::move(name), std::move(cafeName), std::move(greeting)}, true,
      [=](const auto& reply) {
        if (reply.code == ResponseCode::BaseNgWordWordError) return Tell(didNgWord);
        if (reply.code == ResponseCode::BaseNgWordEmoticonError) return Tell(didNgEmotion);
        if (!reply) return;
        Tell(didOk);
      });
}

Outcome HelpCount(Done didFinish) {
  return Send<wire::ResponseUserGetAssist>(wire::RequestUserGetAssist{}, false, [=](const auto& reply) {
    if (reply) Tell(didFinish);
  });
}

Outcome RecovoryHelpCount(wire::Id<wire::ItemCafe> itemId, Done didOk) {
  return Send<wire::ResponseUserRecoveryAssist>(
      wire::RequestUserRecoveryAssist{itemId}, true, [=](const auto& reply) {
        if (!reply) return;
        AnalyticsController::SendSpend(SpendCategory::Jewel, "フレンドお手伝い回数回復");
        Tell(didOk);
      });
}

Outcome AddDishStock(DidSucceed didEnd) {
  return Send<wire::ResponseUserAddDishStock>(wire::RequestUserAddDishStock{}, true, [=](const auto& reply) {
    if (reply) AnalyticsController::SendSpend(SpendCategory::Jewel, "倉庫拡張");
    Tell(didEnd, reply.code == 0);
  });
}

Outcome Sync(Done didOk) {
  return Send<wire::ResponseUserSync>(wire::RequestUserSync{}, true, [=](const auto& reply) {
    if (reply) Tell(didOk);
  });
}

}  // namespace game::UserApi
