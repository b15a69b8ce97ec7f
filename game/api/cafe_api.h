#pragma once
// The café, its size and its layout.

#include "game/api/api_base.h"
#include "state/cafe/furniture_data.h"

namespace game::CafeApi {

using namespace api;

// What the player owns: furniture, foods, dishes, grades.
Outcome Get(Done didEnd = {});
Outcome GetShop(Done didEnd = {});
// What stands in the café, what cooks there and what works there.
Outcome Load(Done didEnd = {});
// Everything that changes by itself while the game looks away.
Outcome Sync(bool isShowConnecting, Done didEnd = {});

// A new layout: what has moved, what is new and what is gone, beside the floor and the wall.
Outcome Save(wire::Id<wire::Furniture> floorId, wire::Id<wire::Furniture> wallId,
             const FurnitureLayoutList& updated, const FurnitureLayoutList& added,
             const FurnitureLayoutList& deleted, DidSucceed didEnd = {});
// Buys a larger floor. Only success calls back.
Outcome AddCafeSpace(Done didEnd = {});

}  // namespace game::CafeApi
