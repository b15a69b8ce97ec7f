#pragma once
// Friends, those who may become friends, and strangers.

#include <string>

#include "game/api/api_base.h"
#include "wire/list.h"

namespace wire {
struct Other;
struct OtherEquipAvatarCostume;
struct ResponseOtherFriendList;
}  // namespace wire

namespace game::OtherApi {

using namespace api;

// Who is a friend now, for FriendDataInfo, and the result code, 0 if the server has done it. The list may be
// there even if it hasn't, and may be null even if it has.
using DidGetFriends =
    std::function<void(const std::shared_ptr<wire::ResponseOtherFriendList>& friends, int32_t code)>;

void GetList(bool isShowConnecting, DidGetFriends didEnd);
void FriendRemove(uint64_t userId, DidGetFriends didEnd);
void FriendRequest(uint64_t userId, DidGetFriends didEnd);
void FriendRequestRemove(uint64_t userId, DidGetFriends didEnd);
void FriendRequestReject(uint64_t userId, DidGetFriends didEnd);
void FriendRequestAccept(uint64_t userId, DidGetFriends didEnd);

// Some strangers and what they wear; both lists are absent if there are none to be had.
void GetNonFriend(bool isShowConnecting,
                  std::function<void(const wire::List<wire::Other>& players,
                                     const wire::List<wire::OtherEquipAvatarCostume>& costumes)>
                      didEnd);
// The player with this public id, or null.
void Search(std::string userToken,
            std::function<void(const std::shared_ptr<wire::Other>& player,
                               const wire::List<wire::OtherEquipAvatarCostume>& costumes)>
                didEnd);

}  // namespace game::OtherApi
