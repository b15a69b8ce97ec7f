#pragma once
// Gems from the store.

#include <string>

#include "game/api/api_base.h"
#include "wire/api/purchase.h"

namespace game::PurchaserApi {

using namespace api;

// What the player has bought so far; null if the server doesn't say.
OutcomeOf<std::shared_ptr<wire::ResponsePurchaseGet>> Get();
// Hands the store's receipt over, so that the gems come. `code` tells a receipt that the server knows
// already, ResponseCode::PurchaseDuplicateTransaction, from other refusals.
OutcomeOf<Answer<wire::ResponsePurchasePurchaseAndroid>> Purchase(std::string receipt,
                                                                  wire::Id<wire::Event> event);
// The player has answered whether he is of age.
Outcome AgeAuth();

}  // namespace game::PurchaserApi
