#pragma once

#include "server/store/player.h"

namespace server {

// Gives a new player what everybody starts with: a small café, some food, clothes and coins.
void OpenCafe(Player& player);

// Gives the player the ID by which friends find him, unless he has a good one: 12 digits that nobody else
// has.
void GiveToken(Player& player);

}  // namespace server
