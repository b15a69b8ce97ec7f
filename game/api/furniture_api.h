#pragma once
// Surplus furniture.

#include "game/api/api_base.h"

namespace game::FurnitureApi {

using namespace api;

// Exchanges some pieces of a kind for presents.
Outcome Exchange(wire::Id<wire::Furniture> furniture, int count);

}  // namespace game::FurnitureApi
