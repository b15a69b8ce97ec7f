#pragma once
// Visits to other cafés. Each function loads the whole café while the old one is still on show, and then
// switches at once. The buttons are disabled meanwhile. If that fails, the player stays in the old café.

#include "game/names.h"

namespace state {
struct OtherPlayer;
}
namespace game {

// The café of a friend, or of a stranger.
void VisitPlayer(const state::OtherPlayer& player);
// Another friend each time, at random.
void VisitFriend();
// Another stranger each time.
void VisitStranger();
// The café next door, which is always there.
void VisitNeighbour();

}  // namespace game
