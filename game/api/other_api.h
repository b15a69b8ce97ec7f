#pragma once
// Friends, those who may become friends, and strangers. All of it goes into GameDataInfo::friend_info.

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

// --- FriendInfo::Strangers ---
// Some at random; none if the server says none.
Outcome GetNonFriend(Cup cup);
// The player with this public id, if there is one.
Outcome Search(std::string user_token);

}  // namespace game::OtherApi
