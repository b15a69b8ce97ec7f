#include "game/api/purchaser_api.h"

namespace game::PurchaserApi {

Outcome Get(std::function<void(const std::shared_ptr<wire::ResponsePurchaseGet>&)> didEnd) {
  return Send<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{}, true,
                                         [=](const auto& reply) { Tell(didEnd, reply.record); });
}

Outcome Purchase(std::string receipt, wire::Id<wire::Event> eventId,
                 std::function<void(bool, int32_t, const std::shared_ptr<wire::UserPurchase>&)> didEnd) {
  return Send<wire::ResponsePurchasePurchaseAndroid>(
      wire::RequestPurchasePurchaseAndroid{std::move(receipt), eventId}, true, [=](const auto& reply) {
        Tell(didEnd, reply.code == 0, reply.code, reply ? reply->_user_purchase_data : nullptr);
      });
}

Outcome AgeAuth(Done didEnd) {
  return Send(wire::RequestPurchaseAgeAuth{}, true, didEnd);
}

}  // namespace game::PurchaserApi
