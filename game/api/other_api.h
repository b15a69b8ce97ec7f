#pragma once
// Friends, friend requests and strangers. All replies go into Player::friends.

#include <string>

#include "game/api/api_base.h"

namespace game::OtherApi {

using namespace api;

// --- friends and requests ---
Outcome GetList(Cup cup);
Outcome FriendRemove(wire::Id<wire::User> user);
Outcome FriendRequest(wire::Id<wire::User> user);
Outcome FriendRequestRemove(wire::Id<wire::User> user);
Outcome FriendRequestReject(wire::Id<wire::User> user);
Outcome FriendRequestAccept(wire::Id<wire::User> user);

// --- Friends::Strangers ---
// Loads some at random.
Outcome GetNonFriend(Cup cup);
// Loads the player with this public id, if there is one.
Outcome Search(std::string user_token);

}  // namespace game::OtherApi
