#pragma once
// Gems from the store.

#include <string>

#include "game/api/api_base.h"
#include "wire/api/purchase.h"

namespace game::PurchaserApi {

using namespace api;

// What the player has bought so far; null if the server doesn't say.
Outcome Get(std::function<void(const std::shared_ptr<wire::ResponsePurchaseGet>& reply)> did_end = {});
// Hands the store's receipt over, so that the gems come. `code` tells a receipt that the server knows
// already, ResponseCode::PurchaseDuplicateTransaction, from other refusals.
Outcome Purchase(
    std::string receipt, wire::Id<wire::Event> event_id,
    std::function<void(bool is_ok, int32_t code, const std::shared_ptr<wire::UserPurchase>& data)> did_end =
        {});
// The player is of age.
Outcome AgeAuth(Done did_end = {});

}  // namespace game::PurchaserApi
