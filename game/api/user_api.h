#pragma once
// The player's profile and status.

#include <string>

#include "game/api/api_base.h"

namespace game::UserApi {

using namespace api;

// Empty texts stay as they are. Words that aren't allowed, and little pictures, have callbacks of their own;
// another refusal calls none.
Outcome ProfileUpdate(std::string name, std::string cafe_name, std::string greeting, Done did_ok = {},
                      Done did_ng_word = {}, Done did_ng_emotion = {});

// How often the player may still help today. Only success calls back.
Outcome HelpCount(Done did_finish = {});
// Fills that up with a café item, or with gems for id 0. Only success calls back.
Outcome RecoveryHelpCount(wire::Id<wire::ItemCafe> item_id, Done did_ok = {});

// Makes room for more kinds of dishes in the stock.
Outcome AddDishStock(DidSucceed did_end = {});

// Only success calls back.
Outcome Sync(Done did_ok = {});

}  // namespace game::UserApi
