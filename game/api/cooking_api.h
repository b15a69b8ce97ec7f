#pragma once
// What cooks, and who helps with it.

#include "game/api/api_base.h"

namespace game::CookingApi {

using namespace api;

// Puts a dish on a stove, by the stove's ServerUniqueIndex, or behind those that wait there.
void Set(uint64_t stove, uint64_t dishId, DidSucceed didEnd);
// Puts what is done into the stock, or throws it away; by the cooking's UniqueID.
void Get(uint64_t cooking, DidSucceed didEnd);
void Discard(uint64_t cooking, DidSucceed didEnd);
// Throws a kind of dish out of the stock.
void StockDiscard(uint64_t dishId, DidSucceed didEnd);
// Finishes what is on a stove now, for items or gems.
void PromptlyComplete(uint64_t stove, DidSucceed didEnd);

// Helps another player cook, or the neighbour who isn't one. Either the one or the other is called.
void CookingHelp(uint64_t userId, uint64_t stove, Done didSuccess, Done didFail);
void TouchNpcCooking(Done didOk, Done didNotEnough);

}  // namespace game::CookingApi
