#include "game/api/other_api.h"

#include "state/player/game_data_info.h"
#include "game/frame/app_mng.h"
#include "state/player/notice_queue.h"
#include "state/friends/friend_data_info.h"
#include "wire/api/other.h"

namespace game::OtherApi {
namespace {

// A refusal may bring a newer list, too.
template <typename Request>
void SendForFriends(Request request, bool isShowConnecting, Done didEnd, Done didUpdate = {}) {
  NetManager::Inst().StartTransmission(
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

void GetList(bool isShowConnecting, Done didEnd) {
  SendForFriends(wire::RequestOtherGetList{}, isShowConnecting, didEnd, [] {
    if (AppMng::CurrentScene() != Scene::Title && GameDataInfo::Inst().FriendInfo->HasReceivedRequests()) {
      AddNotice("【フレンド】\nフレンド申請が届いています");
    }
  });
}

void FriendRemove(uint64_t userId, Done didEnd) {
  SendForFriends(wire::RequestOtherFriendRemove{userId}, true, didEnd);
}

void FriendRequest(uint64_t userId, Done didEnd) {
  SendForFriends(wire::RequestOtherFriendRequest{userId}, true, didEnd);
}

void FriendRequestRemove(uint64_t userId, Done didEnd) {
  SendForFriends(wire::RequestOtherFriendRequestRemove{userId}, true, didEnd);
}

void FriendRequestReject(uint64_t userId, Done didEnd) {
  SendForFriends(wire::RequestOtherFriendRequestReject{userId}, true, didEnd);
}

void FriendRequestAccept(uint64_t userId, Done didEnd) {
  SendForFriends(wire::RequestOtherFriendRequestAccept{userId}, true, didEnd);
}

void GetNonFriend(bool isShowConnecting, std::function<void(const wire::List<wire::Other>&)> didEnd) {
  Send<wire::ResponseOtherGetNonFriend>(
      wire::RequestOtherGetNonFriend{}, isShowConnecting, [=](const auto& reply) {
        const auto players = reply ? reply->_other_list : wire::List<wire::Other>();
        GameDataInfo::Inst().FriendInfo->ReplaceTemporary(
            players,
            reply ? reply->_other_equip_avatar_costume_list : wire::List<wire::OtherEquipAvatarCostume>());
        Tell(didEnd, players);
      });
}

void Search(std::string userToken, std::function<void(const std::shared_ptr<wire::Other>&)> didEnd) {
  Send<wire::ResponseOtherSearch>(
      wire::RequestOtherSearch{std::move(userToken)}, true, [=](const auto& reply) {
        const auto player = reply ? reply->_other_data : nullptr;
        GameDataInfo::Inst().FriendInfo->ReplaceTemporary(
            player ? wire::List<wire::Other>{player} : wire::List<wire::Other>(),
            reply ? reply->_other_equip_avatar_costume_list : wire::List<wire::OtherEquipAvatarCostume>());
        Tell(didEnd, player);
      });
}

}  // namespace game::OtherApi
