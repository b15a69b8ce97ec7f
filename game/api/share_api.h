#pragma once
// Sharing pictures outside the game.

#include "game/api/api_base.h"

namespace game::ShareApi {

using namespace api;

// The player has shared a picture. The first one of a day brings friend points.
Outcome Add();

}  // namespace game::ShareApi
