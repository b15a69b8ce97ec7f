#include "game/api/user_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/user.h"
#include "wire/result_codes.h"

namespace game::UserApi {

using AnalyticsController::SpendCategory;
using wire::ResponseCodeDefine::ResponseCode;

Outcome ProfileUpdate(std::string name, std::string cafe_name, std::string greeting, Done did_ok,
                      Done did_ng_word, Done did_ng_emotion) {
  return Send<wire::ResponseUserProfileUpdate>(
      wire::RequestUserProfileUpdate{std::move(name), std::move(cafe_name), std::move(greeting)}, true,
      [=](const auto& reply) {
        if (reply.code == ResponseCode::BaseNgWordWordError) return Tell(did_ng_word);
        if (reply.code == ResponseCode::BaseNgWordEmoticonError) return Tell(did_ng_emotion);
        if (!reply) return;
        Tell(did_ok);
      });
}

Outcome HelpCount(Done did_finish) {
  return Send<wire::ResponseUserGetAssist>(wire::RequestUserGetAssist{}, false, [=](const auto& reply) {
    if (reply) Tell(did_finish);
  });
}

Outcome RecoveryHelpCount(wire::Id<wire::ItemCafe> item_id, Done did_ok) {
  return Send<wire::ResponseUserRecoveryAssist>(
      wire::RequestUserRecoveryAssist{item_id}, true, [=](const auto& reply) {
        if (!reply) return;
        AnalyticsController::SendSpend(SpendCategory::Gem, "フレンドお手伝い回数回復");
        Tell(did_ok);
      });
}

Outcome AddDishStock(DidSucceed did_end) {
  return Send<wire::ResponseUserAddDishStock>(wire::RequestUserAddDishStock{}, true, [=](const auto& reply) {
    if (reply) AnalyticsController::SendSpend(SpendCategory::Gem, "倉庫拡張");
    Tell(did_end, reply.code == 0);
  });
}

Outcome Sync(Done did_ok) {
  return Send<wire::ResponseUserSync>(wire::RequestUserSync{}, true, [=](const auto& reply) {
    if (reply) Tell(did_ok);
  });
}

}  // namespace game::UserApi
