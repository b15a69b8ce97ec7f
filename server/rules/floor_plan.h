#pragma once
// Where furniture may stand, and which tables and chairs belong together.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// Whether every placed piece lies on the floor or hangs on a wall, and none stands on another or blocks the
// entrance.
bool IsPossible(const Player& player);

// Marks each table that a chair looks at, and each such chair, as usable.
void PairChairs(Player& player);

// Most pieces of a category (SymbolDefine::FurnitureCategory) that the café may hold at the player's level.
int32_t MostOf(const Player& player, int32_t category);

}  // namespace server
