/*
 * Reads the purchases, submits receipts and confirms the age question.
 */
#include "game/api/purchaser_api.h"

#include <utility>

namespace game::PurchaserApi {

OutcomeOf<std::shared_ptr<wire::ResponsePurchaseGet>> Get() {
  const auto reply = co_await Ask<wire::ResponsePurchaseGet>(wire::RequestPurchaseGet{});
  co_return reply.record;
}

OutcomeOf<Answer<wire::ResponsePurchasePurchaseAndroid>> Purchase(std::string receipt,
                                                                  wire::Id<wire::Event> event) {
  // The whole answer is returned, not just its record, so that the caller can read the code and
  // tell a duplicate receipt from other refusals.
  return Ask<wire::ResponsePurchasePurchaseAndroid>(
      wire::RequestPurchasePurchaseAndroid{std::move(receipt), event});
}

Outcome AgeAuth() {
  return Send(wire::RequestPurchaseAgeAuth{});
}

}  // namespace game::PurchaserApi
