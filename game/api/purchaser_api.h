#pragma once
// Gems from the store.

#include <string>

#include "game/api/api_base.h"
#include "wire/api/purchase.h"

namespace game::PurchaserApi {

using namespace api;

// What the player has bought so far; null if the server doesn't say.
Outcome Get(std::function<void(const std::shared_ptr<wire::ResponsePurchaseGet>& reply)> didEnd = {});
// Hands the store's receipt over, so that the gems come. `code` tells a receipt that the server knows
// already, ResponseCode::PurchaseDuplicateTransaction, from other refusals.
Outcome Purchase(std::string receipt, wire::Id<wire::Event> eventId,
                 std::function<void(bool isOk, int32_t code, const std::shared_ptr<wire::UserPurchase>& data)>
                     didEnd = {});
// The player is of age.
Outcome AgeAuth(Done didEnd = {});

}  // namespace game::PurchaserApi
