#pragma once
// Up-tension, started on purpose.

#include "game/api/api_base.h"

namespace game::UptensionApi {

using namespace api;

// With a café item. Only success calls back.
Outcome StartByItem(wire::Id<wire::ItemCafe> item_cafe_id, Done did_ok = {});

}  // namespace game::UptensionApi
