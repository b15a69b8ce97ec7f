#pragma once
// Cooking, and help with it.

#include "game/api/api_base.h"

namespace game::CookingApi {

using namespace api;

// Starts cooking a dish on a stove, or queues it there.
Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dish);
// Puts a finished dish into the stock, or gives it away.
Outcome Get(wire::Id<wire::UserCooking> cooking);
Outcome Donate(wire::Id<wire::UserCooking> cooking);
// Gives away all dishes of a kind from the stock.
Outcome DonateFromStock(wire::Id<wire::Dish> dish);
// Finishes a stove's current cooking at once, for items or gems.
Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove);

// Helps another player, or the neighbour, with cooking.
Outcome CookingHelp(wire::Id<wire::User> user, wire::Id<wire::UserCafeFurniture> stove);
Outcome TouchNpcCooking();

}  // namespace game::CookingApi
