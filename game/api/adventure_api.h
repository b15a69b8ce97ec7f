#pragma once
// Stories that the player has read.

#include "game/api/api_base.h"

namespace game::AdventureApi {

using namespace api;

Outcome GetList();
// From now on it counts as read.
Outcome Read(wire::Id<wire::Adventure> adventure);

}  // namespace game::AdventureApi
