#include "game/api/other_api.h"

#include "wire/api/other.h"

namespace game::OtherApi {
namespace {

template <typename Request>
void SendForFriends(Request request, bool isShowConnecting, DidGetFriends didEnd) {
  NetManager::Inst().StartTransmission(
      request,
      [didEnd = std::move(didEnd)](const BRMResponse& reply) {
        Tell(didEnd, reply.GetNetStructType<wire::ResponseOtherFriendList>(), reply.ResultCode());
      },
      isShowConnecting);
}

}  // namespace

void GetList(bool isShowConnecting, DidGetFriends didEnd) {
  SendForFriends(wire::RequestOtherGetList{}, isShowConnecting, didEnd);
}

void FriendRemove(uint64_t userId, DidGetFriends didEnd) {
  SendForFriends(wire::RequestOtherFriendRemove{userId}, true, didEnd);
}

void FriendRequest(uint64_t userId, DidGetFriends didEnd) {
  SendForFriends(wire::RequestOtherFriendRequest{userId}, true, didEnd);
}

void FriendRequestRemove(uint64_t userId, DidGetFriends didEnd) {
  SendForFriends(wire::RequestOtherFriendRequestRemove{userId}, true, didEnd);
}

void FriendRequestReject(uint64_t userId, DidGetFriends didEnd) {
  SendForFriends(wire::RequestOtherFriendRequestReject{userId}, true, didEnd);
}

void FriendRequestAccept(uint64_t userId, DidGetFriends didEnd) {
  SendForFriends(wire::RequestOtherFriendRequestAccept{userId}, true, didEnd);
}

void GetNonFriend(
    bool isShowConnecting,
    std::function<void(const wire::List<wire::Other>&, const wire::List<wire::OtherEquipAvatarCostume>&)>
        didEnd) {
  Send<wire::ResponseOtherGetNonFriend>(
      wire::RequestOtherGetNonFriend{}, isShowConnecting, [=](const auto& reply) {
        if (!reply)
          return Tell(didEnd, wire::List<wire::Other>(), wire::List<wire::OtherEquipAvatarCostume>());
        Tell(didEnd, reply->_other_list, reply->_other_equip_avatar_costume_list);
      });
}

void Search(
    std::string userToken,
    std::function<void(const std::shared_ptr<wire::Other>&, const wire::List<wire::OtherEquipAvatarCostume>&)>
        didEnd) {
  Send<wire::ResponseOtherSearch>(
      wire::RequestOtherSearch{std::move(userToken)}, true, [=](const auto& reply) {
        if (!reply) return Tell(didEnd, nullptr, wire::List<wire::OtherEquipAvatarCostume>());
        Tell(didEnd, reply->_other_data, reply->_other_equip_avatar_costume_list);
      });
}

}  // namespace game::OtherApi
