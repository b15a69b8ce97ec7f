#pragma once
// Dishes on the trays from which guests eat.

#include "game/api/api_base.h"

namespace game::TrayServiceApi {

using namespace api;

// Trays are named by the ServerUniqueId of their furniture.
Outcome GetList(Done did_end = {});
// Sets out so many dishes, straight from a stove or from the stock.
Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking, int count,
                       DidSucceed did_end = {});
Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dish_id, int count,
                     DidSucceed did_end = {});
// Empties a tray.
Outcome Discard(wire::Id<wire::UserCafeFurniture> tray, DidSucceed did_end = {});

}  // namespace game::TrayServiceApi
