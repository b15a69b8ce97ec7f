#pragma once
// How staff cards gain levels. Points count from the last level on and are lost at the highest level.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// Experience, gained in puzzles. The highest level depends on the card's limit breaks.
void GainExp(Player& player, wire::UserCard& card, int32_t points);
// Friendship points, gained when a clerk is greeted.
void GainFriendship(Player& player, wire::UserCard& card, int32_t points);

}  // namespace server
