#pragma once
// Dishes on the trays from which guests eat.

#include "game/api/api_base.h"

namespace game::TrayServiceApi {

using namespace api;

// Trays are named by the ServerUniqueId of their furniture.
Outcome GetList(Done didEnd = {});
// Sets out so many dishes, straight from a stove or from the stock.
Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking, int count,
                       DidSucceed didEnd = {});
Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dishId, int count,
                     DidSucceed didEnd = {});
// Empties a tray.
Outcome Discard(wire::Id<wire::UserCafeFurniture> tray, DidSucceed didEnd = {});

}  // namespace game::TrayServiceApi
