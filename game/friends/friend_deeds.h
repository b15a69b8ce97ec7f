#pragma once
// Changing a friendship.

#include <memory>

#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/friends/player_data.h"

namespace game {

enum class FriendDeed { Reject, Accept, Withdraw, Ask, Release };
// Where the player is asked. The texts differ a little in a visited café.
enum class AskedIn { List, Cafe };

// Asks for confirmation, does it, and tells the player that it is done. By then FriendInfo is up to date;
// screens that show it listen to FriendInfo::did_update.
Routine DoWithFriend(FriendDeed deed, std::shared_ptr<const state::PlayerData> player,
                     AskedIn where = AskedIn::List);

}  // namespace game
