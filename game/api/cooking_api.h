#pragma once
// What cooks, and who helps with it.

#include "game/api/api_base.h"

namespace game::CookingApi {

using namespace api;

// Puts a dish on a stove, or behind those that wait there.
Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dish);
// Puts what is done into the stock, or gives it away.
Outcome Get(wire::Id<wire::UserCooking> cooking);
Outcome Discard(wire::Id<wire::UserCooking> cooking);
// Gives a kind of dish away out of the stock.
Outcome StockDiscard(wire::Id<wire::Dish> dish);
// Finishes what is on a stove now, for items or gems.
Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove);

// Helps another player cook, or the neighbour who isn't one.
Outcome CookingHelp(wire::Id<wire::User> user, wire::Id<wire::UserCafeFurniture> stove);
Outcome TouchNpcCooking();

}  // namespace game::CookingApi
