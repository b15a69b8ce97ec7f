#pragma once
// Stories that the player has read.

#include "game/api/api_base.h"

namespace game::AdventureApi {

using namespace api;

Outcome GetList();
// Marks a story as read.
Outcome Read(wire::Id<wire::Adventure> adventure);

}  // namespace game::AdventureApi
