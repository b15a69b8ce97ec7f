#pragma once
// Handles a clock of the server's machine that was ahead and has been corrected.

namespace server {

class Player;

// Call this before anything else in a player's request. If the clock is behind the player's last change, all
// later times move back by the difference, so that nothing in the café waits for a distant day. The daily
// stamp, missions and helps of the day that was ahead aren't given again.
void FollowClock(Player& player);

}  // namespace server
