#pragma once

#include "server/player.h"

namespace server {

// Gives a new player what everybody starts with: a small café, some food, clothes and coins.
void OpenCafe(Player& player);

}  // namespace server
