#pragma once
// Surplus furniture.

#include "game/api/api_base.h"

namespace game::FurnitureApi {

using namespace api;

// Gives so many pieces of a kind away for presents.
Outcome Exchange(wire::Id<wire::Furniture> furniture_id, int furniture_count, Done did_end = {});

}  // namespace game::FurnitureApi
