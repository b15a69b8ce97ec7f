#pragma once
// Up-tension, started on purpose.

#include "game/api/api_base.h"

namespace game::UptensionApi {

using namespace api;

// With a café item. Only success calls back.
Outcome StartByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk = {});

}  // namespace game::UptensionApi
