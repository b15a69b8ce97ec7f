#pragma once
// Starting uptension.

#include "game/api/api_base.h"

namespace game::UptensionApi {

using namespace api;

// With a café item.
Outcome StartByItem(wire::Id<wire::ItemCafe> item);

}  // namespace game::UptensionApi
