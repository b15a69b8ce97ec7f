#include "game/api/other_api.h"

#include "state/common/common_define.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"
#include "state/player/notice_queue.h"
#include "wire/api/other.h"

namespace game::OtherApi {
namespace {

// A refusal may bring a newer list, too.
template <typename Request>
Outcome SendForFriends(Request request, bool is_show_connecting, Done did_end, Done did_update = {}) {
  return Transmit(
      request,
      [=](const BRMResponse& reply) {
        if (const auto friends = reply.Get<wire::ResponseOtherFriendList>()) {
          GameDataInfo::Inst().friend_info->UpdateFriendList(*friends);
          Tell(did_update);
        }
        if (reply.ResultCode() == 0) Tell(did_end);
      },
      is_show_connecting);
}

}  // namespace

Outcome GetList(bool is_show_connecting, Done did_end) {
  return SendForFriends(wire::RequestOtherGetList{}, is_show_connecting, did_end, [] {
    if (current_scene != Scene::Title && GameDataInfo::Inst().friend_info->TakeNewRequests()) {
      AddNotice("【フレンド】\nフレンド申請が届いています");
    }
  });
}

Outcome FriendRemove(wire::Id<wire::User> user_id, Done did_end) {
  return SendForFriends(wire::RequestOtherFriendRemove{user_id}, true, did_end);
}

Outcome FriendRequest(wire::Id<wire::User> user_id, Done did_end) {
  return SendForFriends(wire::RequestOtherFriendRequest{user_id}, true, did_end);
}

Outcome FriendRequestRemove(wire::Id<wire::User> user_id, Done did_end) {
  return SendForFriends(wire::RequestOtherFriendRequestRemove{user_id}, true, did_end);
}

Outcome FriendRequestReject(wire::Id<wire::User> user_id, Done did_end) {
  return SendForFriends(wire::RequestOtherFriendRequestReject{user_id}, true, did_end);
}

Outcome FriendRequestAccept(wire::Id<wire::User> user_id, Done did_end) {
  return SendForFriends(wire::RequestOtherFriendRequestAccept{user_id}, true, did_end);
}

Outcome GetNonFriend(bool is_show_connecting, std::function<void(const wire::List<wire::Other>&)> did_end) {
  return Send<wire::ResponseOtherGetNonFriend>(
      wire::RequestOtherGetNonFriend{}, is_show_connecting, [=](const auto& reply) {
        const auto players = reply ? reply->_other_list : wire::List<wire::Other>();
        GameDataInfo::Inst().friend_info->ReplaceStrangers(
            players,
            reply ? reply->_other_equip_avatar_costume_list : wire::List<wire::OtherEquipAvatarCostume>());
        Tell(did_end, players);
      });
}

Outcome Search(std::string user_token, std::function<void(const std::shared_ptr<wire::Other>&)> did_end) {
  return Send<wire::ResponseOtherSearch>(
      wire::RequestOtherSearch{std::move(user_token)}, true, [=](const auto& reply) {
        const auto player = reply ? reply->_other_data : nullptr;
        GameDataInfo::Inst().friend_info->ReplaceStrangers(
            player ? wire::List<wire::Other>{player} : wire::List<wire::Other>(),
            reply ? reply->_other_equip_avatar_costume_list : wire::List<wire::OtherEquipAvatarCostume>());
        Tell(did_end, player);
      });
}

}  // namespace game::OtherApi
