#pragma once
// The ways into other cafés. Each loads the whole café while the old one stays on show, and then changes over
// at once; all buttons are held until that is done. If nothing comes of it, the player stays where he is.

#include "game/names.h"

namespace state {
struct PlayerData;
}
namespace game {

// The café of a friend, or of a stranger.
void VisitPlayer(const state::PlayerData& player);
// Another friend each time, in random order.
void VisitFriend();
// Another stranger each time.
void VisitStranger();
// The café next door, which is always there.
void VisitNeighbour();

}  // namespace game
