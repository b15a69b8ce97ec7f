#pragma once
// What the player does about a friendship.

#include <memory>

#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/friends/player_data.h"

namespace game {

enum class FriendDeed { Reject, Accept, Withdraw, Ask, Release };
// Where the player is asked; in the other's café the words are a little different.
enum class AskedIn { List, Cafe };

// Asks whether the player means it, does it, and says that it is done. By then all lists are those of the
// server; whoever shows them hears FriendInfo::did_update.
Routine DoWithFriend(FriendDeed deed, std::shared_ptr<const state::PlayerData> player,
                     AskedIn where = AskedIn::List);

}  // namespace game
