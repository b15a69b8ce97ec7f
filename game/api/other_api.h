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
void GetList(bool isShowConnecting, Done didEnd);
void FriendRemove(uint64_t userId, Done didEnd);
void FriendRequest(uint64_t userId, Done didEnd);
void FriendRequestRemove(uint64_t userId, Done didEnd);
void FriendRequestReject(uint64_t userId, Done didEnd);
void FriendRequestAccept(uint64_t userId, Done didEnd);

// Some strangers; absent if the server says none.
void GetNonFriend(bool isShowConnecting, std::function<void(const wire::List<wire::Other>& players)> didEnd);
// The player with this public id, or null.
void Search(std::string userToken, std::function<void(const std::shared_ptr<wire::Other>& player)> didEnd);

}  // namespace game::OtherApi
