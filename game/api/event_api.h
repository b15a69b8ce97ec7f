#pragma once
// The player's points in events.

#include "game/api/api_base.h"

namespace game {

namespace EventApi {

using namespace api;

// Only success calls back.
Outcome PointGetList(Done did_ok = {});
// Uses a café item, so that more points come for a while. Only success calls back.
Outcome StartByItem(wire::Id<wire::ItemCafe> item_cafe_id, Done did_ok = {});

}  // namespace EventApi

namespace EventPointApi {

using namespace api;

// Calls back whatever the server says.
Outcome GetList(Done did_end = {});

}  // namespace EventPointApi

}  // namespace game
