#pragma once
// Gems from the store.

#include <memory>
#include <string>

#include "game/api/api_base.h"
#include "wire/api/purchase.h"

namespace game::PurchaserApi {

using namespace api;

// The player's purchases so far; null if the request failed.
OutcomeOf<std::shared_ptr<wire::ResponsePurchaseGet>> Get();
// Sends the store's receipt, for which the server grants the gems. `code` is
// ResponseCode::PurchaseDuplicateTransaction if the server has had this receipt before.
OutcomeOf<Answer<wire::ResponsePurchasePurchaseAndroid>> Purchase(std::string receipt,
                                                                  wire::Id<wire::Event> event);
// The player has answered the question about their age.
Outcome AgeAuth();

}  // namespace game::PurchaserApi
