#include "game/api/purchaser_api.h"

namespace game::PurchaserApi {

Outcome Get(std::function<void(const std::shared_ptr<wire::ResponsePurchaseGet>&)> did_end) {
  return Send<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{}, true,
                                         [=](const auto& reply) { Tell(did_end, reply.record); });
}

Outcome Purchase(std::string receipt, wire::Id<wire::Event> event_id,
                 std::function<void(bool, int32_t, const std::shared_ptr<wire::UserPurchase>&)> did_end) {
  return Send<wire::ResponsePurchasePurchaseAndroid>(
      wire::RequestPurchasePurchaseAndroid{std::move(receipt), event_id}, true, [=](const auto& reply) {
        Tell(did_end, reply.code == 0, reply.code, reply ? reply->_user_purchase_data : nullptr);
      });
}

Outcome AgeAuth(Done did_end) {
  return Send(wire::RequestPurchaseAgeAuth{}, true, did_end);
}

}  // namespace game::PurchaserApi
