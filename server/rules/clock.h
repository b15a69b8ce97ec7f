#pragma once
// The machine's clock may be ahead for a while, and then be put right.

namespace server {

class Player;

// Belongs before anything else that is done for a player. If the clock stands before the player's last
// change, all that was begun or is awaited moves back with it, so that nothing in the café waits for a day
// that is far away. The day that was ahead has had its stamp, tasks and helps, and brings none when it comes.
void FollowClock(Player& player);

}  // namespace server
