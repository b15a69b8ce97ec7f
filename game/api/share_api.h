#pragma once
// Pictures that the player has shared.

#include "game/api/api_base.h"

namespace game::ShareApi {

using namespace api;

// Tells the server, which may thank with friend points.
Outcome Add(Done did_end = {});

}  // namespace game::ShareApi
