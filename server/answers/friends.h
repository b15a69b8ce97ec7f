#pragma once
// Friendships between players, and requests for one. Both sides have their row of each, which only these
// functions write.

#include "server/store/player.h"

namespace server {

bool AreFriends(const Player& player, wire::Id<wire::User> other);
bool HasRoomForFriend(const Player& player);
// Why `player` can't ask `other` to be friends; BaseSuccess if he can.
ResponseCode MayAsk(const Player& player, const Player& other);

// Who asks somebody that has asked him becomes his friend at once.
void AskToBeFriends(Player& player, Player& other);
// Makes them friends, and ends what they have asked each other.
void BecomeFriends(Player& player, Player& other);

}  // namespace server
