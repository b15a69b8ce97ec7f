#pragma once
// Stories that the player has read.

#include "game/api/api_base.h"

namespace game::AdventureApi {

using namespace api;

Outcome GetList(Done didFinish = {});
// Calls back whether the server takes note of it or refuses.
Outcome Read(wire::Id<wire::Adventure> adventureId, Done didEnd = {});

}  // namespace game::AdventureApi
