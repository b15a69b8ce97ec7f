#pragma once
// Dishes on the trays from which guests eat.

#include "game/api/api_base.h"

namespace game::TrayServiceApi {

using namespace api;

// Trays are named by the ServerUniqueId of their furniture.
Outcome GetList(Done didEnd = {});
// Sets out so many dishes, straight from a stove or from the stock.
Outcome SetFromCooking(uint64_t tray, uint64_t cooking, int count, DidSucceed didEnd = {});
Outcome SetFromStock(uint64_t tray, uint64_t dishId, int count, DidSucceed didEnd = {});
// Empties a tray.
Outcome Discard(uint64_t tray, DidSucceed didEnd = {});

// Those of another player's café, into GameDataInfo::VisittingCafe.
Outcome GetOtherList(uint64_t userId, Done didEnd = {});

}  // namespace game::TrayServiceApi
