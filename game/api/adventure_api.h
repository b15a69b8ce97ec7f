#pragma once
// Stories that the player has read.

#include "game/api/api_base.h"

namespace game::AdventureApi {

using namespace api;

Outcome GetList(Done did_finish = {});
// Calls back whether the server takes note of it or refuses.
Outcome Read(wire::Id<wire::Adventure> adventure_id, Done did_end = {});

}  // namespace game::AdventureApi
