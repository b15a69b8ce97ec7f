#pragma once
// What cooks, and who helps with it.

#include "game/api/api_base.h"

namespace game::CookingApi {

using namespace api;

// Puts a dish on a stove, by the stove's ServerUniqueIndex, or behind those that wait there.
Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dishId, DidSucceed didEnd = {});
// Puts what is done into the stock, or throws it away; by the cooking's UniqueID.
Outcome Get(wire::Id<wire::UserCooking> cooking, DidSucceed didEnd = {});
Outcome Discard(wire::Id<wire::UserCooking> cooking, DidSucceed didEnd = {});
// Throws a kind of dish out of the stock.
Outcome StockDiscard(wire::Id<wire::Dish> dishId, DidSucceed didEnd = {});
// Finishes what is on a stove now, for items or gems.
Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove, DidSucceed didEnd = {});

// Helps another player cook, or the neighbour who isn't one. Either the one or the other is called.
Outcome CookingHelp(wire::Id<wire::User> userId, wire::Id<wire::UserCafeFurniture> stove,
                    Done didSuccess = {}, Done didFail = {});
Outcome TouchNpcCooking(Done didOk = {}, Done didNotEnough = {});

}  // namespace game::CookingApi
