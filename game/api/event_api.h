#pragma once
// The player's points in festivals.

#include "game/api/api_base.h"

namespace game::EventApi {

using namespace api;

Outcome GetPoints();
// Uses a café item, so that more points come for a while.
Outcome StartByItem(wire::Id<wire::ItemCafe> item);

}  // namespace game::EventApi
