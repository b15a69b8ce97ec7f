#include "game/api/purchaser_api.h"

namespace game::PurchaserApi {

void Get(std::function<void(const std::shared_ptr<wire::ResponsePurchaseGet>&)> didEnd) {
  Send<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{}, true,
                                  [=](const auto& reply) { Tell(didEnd, reply.record); });
}

void Purchase(std::string receipt, uint64_t eventId,
              std::function<void(bool, int32_t, const std::shared_ptr<wire::UserPurchase>&)> didEnd) {
  Send<wire::ResponsePurchasePurchaseAndroid>(
      wire::RequestPurchasePurchaseAndroid{std::move(receipt), eventId}, true, [=](const auto& reply) {
        Tell(didEnd, reply.code == 0, reply.code, reply ? reply->_user_purchase_data : nullptr);
      });
}

void AgeAuth(Done didEnd) {
  Send(wire::RequestPurchaseAgeAuth{}, true, didEnd);
}

}  // namespace game::PurchaserApi
