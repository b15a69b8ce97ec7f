#pragma once
// Dishes on the trays from which guests eat.

#include "game/api/api_base.h"

namespace game::TrayServiceApi {

using namespace api;

// Trays are named by the ServerUniqueId of their furniture.
void GetList(Done didEnd);
// Sets out so many dishes, straight from a stove or from the stock.
void SetFromCooking(uint64_t tray, uint64_t cooking, int count, DidSucceed didEnd);
void SetFromStock(uint64_t tray, uint64_t dishId, int count, DidSucceed didEnd);
// Empties a tray.
void Discard(uint64_t tray, DidSucceed didEnd);

// Those of another player's café, into GameDataInfo::VisittingCafe.
void GetOtherList(uint64_t userId, Done didEnd);

}  // namespace game::TrayServiceApi
