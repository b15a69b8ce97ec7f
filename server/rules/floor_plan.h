#pragma once
// Checks where furniture stands, and pairs chairs with tables.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// True if every piece is on the floor or on a wall, and none overlaps another or blocks the entrance.
bool IsPossible(const Player& player);

// Marks each chair that faces a table, and that table, as usable.
void PairChairs(Player& player);

// The maximum number of pieces of a category (wire::FurnitureCategory) at the player's level.
int32_t MostOf(const Player& player, int32_t category);

}  // namespace server
