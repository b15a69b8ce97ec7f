#pragma once
// The player may help others so many times a day.

#include "server/player.h"

namespace server {

// Gives the day's helps back if a new day has begun since the last one. To be called before they are read.
void RenewHelps(Player& player);
void RefillHelps(Player& player);
// Takes one help and thanks for it; refuses when none is left.
void HelpSomebody(Player& player);

}  // namespace server
