#pragma once
// The player's event points.

#include "game/api/api_base.h"

namespace game::EventApi {

using namespace api;

Outcome GetPoints();
// Uses a café item that increases event points for a limited time.
Outcome StartByItem(wire::Id<wire::ItemCafe> item);

}  // namespace game::EventApi
