#pragma once
// What cooks, and who helps with it.

#include "game/api/api_base.h"

namespace game::CookingApi {

using namespace api;

// Puts a dish on a stove, by the stove's server_unique_index, or behind those that wait there.
Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dish_id, DidSucceed did_end = {});
// Puts what is done into the stock, or throws it away; by the cooking's unique_id.
Outcome Get(wire::Id<wire::UserCooking> cooking, DidSucceed did_end = {});
Outcome Discard(wire::Id<wire::UserCooking> cooking, DidSucceed did_end = {});
// Throws a kind of dish out of the stock.
Outcome StockDiscard(wire::Id<wire::Dish> dish_id, DidSucceed did_end = {});
// Finishes what is on a stove now, for items or gems.
Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove, DidSucceed did_end = {});

// Helps another player cook, or the neighbour who isn't one. Either the one or the other is called.
Outcome CookingHelp(wire::Id<wire::User> user_id, wire::Id<wire::UserCafeFurniture> stove,
                    Done did_success = {}, Done did_fail = {});
Outcome TouchNpcCooking(Done did_ok = {}, Done did_not_enough = {});

}  // namespace game::CookingApi
