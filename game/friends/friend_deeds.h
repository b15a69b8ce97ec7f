#pragma once
// Changing a friendship.

#include <memory>

#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/friends/other_player.h"

namespace game {

enum class FriendDeed { Reject, Accept, Withdraw, Ask, Release };
// Where the player is asked. The texts differ a little in a visited café.
enum class AskedIn { List, Cafe };

// Asks for confirmation, does it, and tells the player that it is done. By then Friends is up to date;
// screens that show it listen to Friends::did_update. Returns whether it was done.
RoutineOf<bool> DoWithFriend(FriendDeed deed, std::shared_ptr<const state::OtherPlayer> player,
                             AskedIn where = AskedIn::List);

}  // namespace game
