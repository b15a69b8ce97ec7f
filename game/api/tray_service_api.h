#pragma once
// Dishes on the trays from which customers eat.

#include "game/api/api_base.h"

namespace game::TrayServiceApi {

using namespace api;

Outcome GetList(Cup cup);
// Puts `count` dishes on a tray, directly from a stove or from the stock.
Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking,
                       int count);
Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dish, int count);
// Empties a tray.
Outcome Donate(wire::Id<wire::UserCafeFurniture> tray);

}  // namespace game::TrayServiceApi
