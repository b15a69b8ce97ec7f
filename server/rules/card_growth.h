#pragma once
// How staff cards get better. Both kinds of points count from the last level on, and are lost at the highest.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// From puzzles. The highest level is that of the card's last limit break.
void GainExp(Player& player, wire::UserCard& card, int32_t points);
// From being greeted.
void GainFriendship(Player& player, wire::UserCard& card, int32_t points);

}  // namespace server
