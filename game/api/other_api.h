#pragma once
// Friends, those who may become friends, and strangers. All of it goes into GameDataInfo::FriendInfo.

#include <string>

#include "game/api/api_base.h"
#include "wire/list.h"

namespace wire {
struct Other;
}

namespace game::OtherApi {

using namespace api;

// --- friends and requests; only success calls back ---
Outcome GetList(bool isShowConnecting, Done didEnd = {});
Outcome FriendRemove(wire::Id<wire::User> userId, Done didEnd = {});
Outcome FriendRequest(wire::Id<wire::User> userId, Done didEnd = {});
Outcome FriendRequestRemove(wire::Id<wire::User> userId, Done didEnd = {});
Outcome FriendRequestReject(wire::Id<wire::User> userId, Done didEnd = {});
Outcome FriendRequestAccept(wire::Id<wire::User> userId, Done didEnd = {});

// Some strangers; absent if the server says none.
Outcome GetNonFriend(bool isShowConnecting,
                     std::function<void(const wire::List<wire::Other>& players)> didEnd = {});
// The player with this public id, or null.
Outcome Search(std::string userToken,
               std::function<void(const std::shared_ptr<wire::Other>& player)> didEnd = {});

}  // namespace game::OtherApi
