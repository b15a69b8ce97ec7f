#pragma once
// The player's profile and status.

#include <string>

#include "game/api/api_base.h"

namespace game::UserApi {

using namespace api;

// Empty texts stay as they are. Words that aren't allowed, and little pictures, have callbacks of their own;
// another refusal calls none.
Outcome ProfileUpdate(std::string name, std::string cafeName, std::string greeting, Done didOk = {},
                      Done didNgWord = {}, Done didNgEmotion = {});

// How often the player may still help today. Only success calls back.
Outcome HelpCount(Done didFinish = {});
// Fills that up with a café item, or with gems for id 0. Only success calls back.
Outcome RecovoryHelpCount(wire::Id<wire::ItemCafe> itemId, Done didOk = {});

// Makes room for more kinds of dishes in the stock.
Outcome AddDishStock(DidSucceed didEnd = {});

// Only success calls back.
Outcome Sync(Done didOk = {});

}  // namespace game::UserApi
