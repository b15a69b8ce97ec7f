#pragma once
// The café, its size and its layout.

#include "game/api/api_base.h"
#include "state/cafe/furniture_data.h"

namespace game::CafeApi {

using namespace api;

// What the player owns: furniture, foods, dishes, grades.
void Get(Done didEnd);
void GetShop(Done didEnd);
// What stands in the café, what cooks there and what works there.
void Load(Done didEnd);
// Everything that changes by itself while the game looks away.
void Sync(bool isShowConnecting, Done didEnd);

// A new layout: what has moved, what is new and what is gone, beside the floor and the wall.
void Save(uint64_t floorId, uint64_t wallId, const FurnitureLayoutList& updated,
          const FurnitureLayoutList& added, const FurnitureLayoutList& deleted, DidSucceed didEnd);
// Buys a larger floor. Only success calls back.
void AddCafeSpace(Done didEnd);

// Somebody else's café, into GameDataInfo::VisittingCafe.
void CafeOtherLoad(uint64_t userId, Done didEnd);

}  // namespace game::CafeApi
