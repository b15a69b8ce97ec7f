#pragma once
// The café, its size and its layout.

#include "game/api/api_base.h"
#include "state/cafe/furniture.h"

namespace game::CafeApi {

using namespace api;

// Loads what the player owns: furniture, foods, dishes, grades.
Outcome Get();
// The furniture that is on sale.
Outcome GetShop();
// The café's layout, cookings and active effects.
Outcome Load();
// Updates everything that changes without a request of the game.
Outcome Sync(Cup cup);

// Saves a new layout: the floor, the wall, and the pieces that were moved, added and removed.
Outcome Save(wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
             const state::FurniturePieces& updated, const state::FurniturePieces& added,
             const state::FurniturePieces& deleted);
// Buys a larger floor.
Outcome AddCafeSpace();

}  // namespace game::CafeApi
