#include "game/api/other_api.h"

#include "state/common/common_define.h"
#include "state/friends/friend_data_info.h"
#include "state/player/game_data_info.h"
#include "state/player/notice_queue.h"
#include "wire/api/other.h"

namespace game::OtherApi {
namespace {

// A refusal may bring a newer list, too.
template <typename Request>
Outcome SendForFriends(Request request, bool isShowConnecting, Done didEnd, Done didUpdate = {}) {
  return Transmit(
      request,
      [=](const BRMResponse& reply) {
        if (const auto friends = reply.GetNetStructType<wire::ResponseOtherFriendList>()) {
          GameDataInfo::Inst().FriendInfo->FriendListUpdate(*friends);
          Tell(didUpdate);
        }
        if (reply.ResultCode() == 0) Tell(didEnd);
      },
      isShowConnecting);
}

}  // namespace

Outcome GetList(bool isShowConnecting, Done didEnd) {
  return SendForFriends(wire::RequestOtherGetList{}, isShowConnecting, didEnd, [] {
    if (current_scene != Scene::Title && GameDataInfo::Inst().FriendInfo->TakeNewRequests()) {
      AddNotice("【フレンド】\nフレンド申請が届いています");
    }
  });
}

Outcome FriendRemove(wire::Id<wire::User> userId, Done didEnd) {
  return SendForFriends(wire::RequestOtherFriendRemove{userId}, true, didEnd);
}

Outcome FriendRequest(wire::Id<wire::User> userId, Done didEnd) {
  return SendForFriends(wire::RequestOtherFriendRequest{userId}, true, didEnd);
}

Outcome FriendRequestRemove(wire::Id<wire::User> userId, Done didEnd) {
  return SendForFriends(wire::RequestOtherFriendRequestRemove{userId}, true, didEnd);
}

Outcome FriendRequestReject(wire::Id<wire::User> userId, Done didEnd) {
  return SendForFriends(wire::RequestOtherFriendRequestReject{userId}, true, didEnd);
}

Outcome FriendRequestAccept(wire::Id<wire::User> userId, Done didEnd) {
  return SendForFriends(wire::RequestOtherFriendRequestAccept{userId}, true, didEnd);
}

Outcome GetNonFriend(bool isShowConnecting, std::function<void(const wire::List<wire::Other>&)> didEnd) {
  return Send<wire::ResponseOtherGetNonFriend>(
      wire::RequestOtherGetNonFriend{}, isShowConnecting, [=](const auto& reply) {
        const auto players = reply ? reply->_other_list : wire::List<wire::Other>();
        GameDataInfo::Inst().FriendInfo->ReplaceTemporary(
            players,
            reply ? reply->_other_equip_avatar_costume_list : wire::List<wire::OtherEquipAvatarCostume>());
        Tell(didEnd, players);
      });
}

Outcome Search(std::string userToken, std::function<void(const std::shared_ptr<wire::Other>&)> didEnd) {
  return Send<wire::ResponseOtherSearch>(
      wire::RequestOtherSearch{std::move(userToken)}, true, [=](const auto& reply) {
        const auto player = reply ? reply->_other_data : nullptr;
        GameDataInfo::Inst().FriendInfo->ReplaceTemporary(
            player ? wire::List<wire::Other>{player} : wire::List<wire::Other>(),
            reply ? reply->_other_equip_avatar_costume_list : wire::List<wire::OtherEquipAvatarCostume>());
        Tell(didEnd, player);
      });
}

}  // namespace game::OtherApi
