/*
 * Sends friend requests and searches for strangers, keeping Player::friends in step with the
 * replies. Changes to friendships go through SendForFriends, which applies the returned list
 * before it reports the result. The two searches replace the list of strangers instead. GetList
 * also queues the notice about new requests.
 */
#include "game/api/other_api.h"

#include <utility>

#include "state/common/scene.h"
#include "state/friends/friends.h"
#include "state/player/notice_queue.h"
#include "state/player/player.h"
#include "wire/api/other.h"

namespace game::OtherApi {
namespace {

constexpr const char* kNewRequest = "【フレンド】\nフレンド申請が届いています";

// Even a refusal may contain a newer list.
template <typename Request>
Outcome SendForFriends(Request request, Cup cup = Cup::Shown) {
  // Turns the callback of StartTransmission into an awaitable bool; tell delivers the result and
  // comes last, so a waiting caller finds the friend list and notices already updated.
  return engine::Called<bool>([&](auto tell) {
    const auto take = [tell](const state::Reply& reply) {
      if (const auto list = reply.Find<wire::ResponseOtherFriendList>())
        state::ThePlayer().friends->UpdateFriendList(*list);
      // The player may answer it before the café has shown the notice.
      if (!state::ThePlayer().friends->HasReceivedRequests()) state::DropNotice(kNewRequest);
      tell(reply.ResultCode() == 0);
    };
    TheServerLine().StartTransmission(std::move(request), take, cup);
  });
}

}  // namespace

Outcome GetList(Cup cup) {
  const bool is_ok = co_await SendForFriends(wire::RequestOtherGetList{}, cup);
  // The scene is tested first, so on the title scene TakeNewRequests is not called and new
  // requests are left for a later GetList.
  if (state::current_scene != state::Scene::Title && state::ThePlayer().friends->TakeNewRequests()) {
    state::DropNotice(kNewRequest);  // one is enough for several requests
    state::AddNotice(kNewRequest);
  }
  co_return is_ok;
}

Outcome FriendRemove(wire::Id<wire::User> user) {
  return SendForFriends(wire::RequestOtherFriendRemove{user});
}

Outcome FriendRequest(wire::Id<wire::User> user) {
  return SendForFriends(wire::RequestOtherFriendRequest{user});
}

Outcome FriendRequestRemove(wire::Id<wire::User> user) {
  return SendForFriends(wire::RequestOtherFriendRequestRemove{user});
}

Outcome FriendRequestReject(wire::Id<wire::User> user) {
  return SendForFriends(wire::RequestOtherFriendRequestReject{user});
}

Outcome FriendRequestAccept(wire::Id<wire::User> user) {
  return SendForFriends(wire::RequestOtherFriendRequestAccept{user});
}

Outcome GetNonFriend(Cup cup) {
  const auto reply = co_await Ask<wire::ResponseOtherGetNonFriend>(wire::RequestOtherGetNonFriend{}, cup);
  // Without a reply an empty record stands in, so a failed request clears the strangers shown
  // before.
  const auto found = reply ? *reply.record : wire::ResponseOtherGetNonFriend();
  state::ThePlayer().friends->ReplaceStrangers(found._other_list, found._other_equip_avatar_costume_list);
  co_return reply.code == 0;
}

Outcome Search(std::string user_token) {
  const auto reply = co_await Ask<wire::ResponseOtherSearch>(wire::RequestOtherSearch{std::move(user_token)});
  const auto found = reply ? *reply.record : wire::ResponseOtherSearch();
  // The search yields at most one player. If _other_data is null the list becomes empty, yet the
  // result is still true when the code is 0.
  state::ThePlayer().friends->ReplaceStrangers(
      found._other_data ? wire::List<wire::Other>{found._other_data} : wire::List<wire::Other>(),
      found._other_equip_avatar_costume_list);
  co_return reply.code == 0;
}

}  // namespace game::OtherApi
