#pragma once
// The player's profile and status.

#include <string>

#include "game/api/api_base.h"

namespace game::UserApi {

using namespace api;

// Empty texts stay as they are. Words that aren't allowed, and little pictures, are refused.
Outcome ProfileUpdate(std::string name, std::string cafe_name, std::string greeting);

// How often the player may still help today.
Outcome HelpCount();
// Fills that up with a café item, or with gems for id 0.
Outcome RecoverHelpCount(wire::Id<wire::ItemCafe> item);

// Makes room for more kinds of dishes in the stock, for gems.
Outcome AddDishStock();

// What changes by itself while the game looks away; in the player's own café CafeApi::Sync brings more.
Outcome Sync();

}  // namespace game::UserApi
