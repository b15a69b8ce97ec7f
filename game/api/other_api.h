#pragma once
// Friends, those who may become friends, and strangers. All of it goes into GameDataInfo::friend_info.

#include <string>

#include "game/api/api_base.h"
#include "wire/list.h"

namespace wire {
struct Other;
}

namespace game::OtherApi {

using namespace api;

// --- friends and requests; only success calls back ---
Outcome GetList(bool is_show_connecting, Done did_end = {});
Outcome FriendRemove(wire::Id<wire::User> user_id, Done did_end = {});
Outcome FriendRequest(wire::Id<wire::User> user_id, Done did_end = {});
Outcome FriendRequestRemove(wire::Id<wire::User> user_id, Done did_end = {});
Outcome FriendRequestReject(wire::Id<wire::User> user_id, Done did_end = {});
Outcome FriendRequestAccept(wire::Id<wire::User> user_id, Done did_end = {});

// Some strangers; absent if the server says none.
Outcome GetNonFriend(bool is_show_connecting,
                     std::function<void(const wire::List<wire::Other>& players)> did_end = {});
// The player with this public id, or null.
Outcome Search(std::string user_token,
               std::function<void(const std::shared_ptr<wire::Other>& player)> did_end = {});

}  // namespace game::OtherApi
