#pragma once
// The café, its size and its layout.

#include "game/api/api_base.h"
#include "state/cafe/furniture_data.h"

namespace game::CafeApi {

using namespace api;

// What the player owns: furniture, foods, dishes, grades.
Outcome Get();
// The furniture that is on sale.
Outcome GetShop();
// What stands in the café, what cooks there and what works there.
Outcome Load();
// Everything that changes by itself while the game looks away.
Outcome Sync(Cup cup);

// A new layout: what has moved, what is new and what is gone, beside the floor and the wall.
Outcome Save(wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
             const state::FurniturePieces& updated, const state::FurniturePieces& added,
             const state::FurniturePieces& deleted);
// Buys a larger floor.
Outcome AddCafeSpace();

}  // namespace game::CafeApi
