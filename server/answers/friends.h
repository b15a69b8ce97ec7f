#pragma once
// Friendships and friend requests. Both players have a row for each, written only by these functions.

#include "server/store/player.h"

namespace server {

bool AreFriends(const Player& player, wire::Id<wire::User> other);
bool HasRoomForFriend(const Player& player);
// Returns why `player` can't send `other` a friend request; BaseSuccess if it is possible.
ResponseCode MayAsk(const Player& player, const Player& other);

// Sends a friend request. If `other` has already sent one to `player`, they become friends at once.
void AskToBeFriends(Player& player, Player& other);
// Makes them friends and removes the requests between them.
void BecomeFriends(Player& player, Player& other);

}  // namespace server
