#pragma once
// The player's profile and status.

#include <string>

#include "game/api/api_base.h"

namespace game::UserApi {

using namespace api;

// Empty texts don't change anything. Forbidden words and emoji are refused.
Outcome ProfileUpdate(std::string name, std::string cafe_name, std::string greeting);

// How often the player may still help today.
Outcome HelpCount();
// Restores that number, with a café item or, if the id is 0, with gems.
Outcome RecoverHelpCount(wire::Id<wire::ItemCafe> item);

// Makes room for more kinds of dishes in the stock, for gems.
Outcome AddDishStock();

// Updates values that change without a request. In the player's own café, CafeApi::Sync updates more.
Outcome Sync();

}  // namespace game::UserApi
