#pragma once
// The beginning of a player's game.

#include "server/store/player.h"

namespace server {

// Gives a new player a small café, some food, clothes and coins.
void OpenCafe(Player& player);

// Gives the player a unique ID of 12 digits by which friends can find them, unless they have a valid one.
void GiveToken(Player& player);

}  // namespace server
