#pragma once
// What cooks, and who helps with it.

#include "game/api/api_base.h"

namespace game::CookingApi {

using namespace api;

// Puts a dish on a stove, by the stove's ServerUniqueIndex, or behind those that wait there.
Outcome Set(uint64_t stove, uint64_t dishId, DidSucceed didEnd = {});
// Puts what is done into the stock, or throws it away; by the cooking's UniqueID.
Outcome Get(uint64_t cooking, DidSucceed didEnd = {});
Outcome Discard(uint64_t cooking, DidSucceed didEnd = {});
// Throws a kind of dish out of the stock.
Outcome StockDiscard(uint64_t dishId, DidSucceed didEnd = {});
// Finishes what is on a stove now, for items or gems.
Outcome PromptlyComplete(uint64_t stove, DidSucceed didEnd = {});

// Helps another player cook, or the neighbour who isn't one. Either the one or the other is called.
Outcome CookingHelp(uint64_t userId, uint64_t stove, Done didSuccess = {}, Done didFail = {});
Outcome TouchNpcCooking(Done didOk = {}, Done didNotEnough = {});

}  // namespace game::CookingApi
