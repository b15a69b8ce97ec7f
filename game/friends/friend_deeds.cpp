/*
 * Carries out a change of friendship as a conversation: question, request to the server, report.
 * TextsOf and Send turn the deed into its wording and its API call, and DoWithFriend joins them,
 * ending with false at the first step that is refused or fails. A new friend request also passes
 * through HasRoomForRequest, which may first withdraw an older one.
 */
#include "game/friends/friend_deeds.h"

#include <fmt/format.h>

#include <string>
#include <string_view>

#include "game/api/other_api.h"
#include "game/uikit/windows/answers.h"
#include "state/friends/friends.h"
#include "state/player/player.h"
#include "state/story/bb_text.h"

namespace game {
namespace {

struct Texts {
  std::string_view question, report;
};

// The views point to string literals, so they stay valid while the windows are open.
Texts TextsOf(FriendDeed deed, AskedIn where) {
  const bool in_cafe = where == AskedIn::Cafe;
  switch (deed) {
    case FriendDeed::Reject:
      return {"フレンド申請を却下します。\nよろしいですか？", "フレンド申請を却下しました。"};
    case FriendDeed::Accept:
      return {"フレンド申請を許可します。\nよろしいですか？",
              in_cafe ? "フレンドになりました。" : "フレンド申請を許可しました。"};
    case FriendDeed::Withdraw:
      return {"フレンド申請を取り消します。\nよろしいですか？", "フレンド申請を取り消しました。"};
    case FriendDeed::Ask:
      return {"フレンド申請を送ります。\nよろしいですか？",
              in_cafe ? "申請を送りました。" : "フレンド申請を送りました。"};
    case FriendDeed::Release:
      return {"フレンドを解除します。\nよろしいですか？", "フレンドを解除しました。"};
  }
  return {};
}

api::Outcome Send(FriendDeed deed, wire::Id<wire::User> player) {
  switch (deed) {
    case FriendDeed::Reject:
      return OtherApi::FriendRequestReject(player);
    case FriendDeed::Accept:
      return OtherApi::FriendRequestAccept(player);
    case FriendDeed::Withdraw:
      return OtherApi::FriendRequestRemove(player);
    case FriendDeed::Ask:
      return OtherApi::FriendRequest(player);
    case FriendDeed::Release:
      // Leaves the switch for the call at the end, which also gives the function a return on every
      // path.
      break;
  }
  return OtherApi::FriendRemove(player);
}

// The name without mark-up.
std::string NameOf(const state::OtherPlayer& player) {
  return state::BBText::Literal(player.player_name);
}

// The number of unanswered requests is limited. If the limit is reached, offers to withdraw the oldest one.
RoutineOf<bool> HasRoomForRequest() {
  const state::Friends& friends = *state::ThePlayer().friends;
  // Counts afresh at each call, so the second check sees the reloaded lists. With a limit of 30,
  // the 30th waiting request already makes it full.
  const auto is_full = [&] {
    return friends.GetPlayers(state::FriendState::WaitAccept).size() >= state::Friends::Limit();
  };
  if (!is_full()) co_return true;
  if (!co_await OtherApi::GetList(Cup::Shown)) co_return false;
  if (!is_full()) co_return true;  // somebody has answered meanwhile
  const auto waiting = friends.GetPlayers(state::FriendState::WaitAccept);
  // Full and yet empty happens with a limit of 0; front() below needs at least one entry.
  if (waiting.empty()) co_return true;
  const std::string question = fmt::format(
      "おへんじ待ちの申請が、もう{}けんあります。\nいちばん古い、{}さんへの申請を\nとりけしますか？",
      waiting.size(), NameOf(*waiting.front()));
  if (!co_await SaysYes(YesNoWindow::Open(question))) co_return false;
  // If the withdrawal fails there is still no room, so the new request is not sent.
  co_return co_await Send(FriendDeed::Withdraw, waiting.front()->account_id);
}

}  // namespace

// The player is held by value, which keeps it alive across the waits even if the caller's row is
// destroyed.
RoutineOf<bool> DoWithFriend(FriendDeed deed, std::shared_ptr<const state::OtherPlayer> player,
                             AskedIn where) {
  const Texts texts = TextsOf(deed, where);
  const std::string question = fmt::format("{}{}\n\n{}", where == AskedIn::Cafe ? "プレイヤー名　" : "",
                                           NameOf(*player), texts.question);
  if (!co_await SaysYes(YesNoWindow::Open(question))) co_return false;
  // Comes after the confirmation, so nobody is asked to give up an old request for a new one they
  // then decline.
  if (deed == FriendDeed::Ask && !co_await HasRoomForRequest()) co_return false;
  if (!co_await Send(deed, player->account_id)) {
    co_await OtherApi::GetList(Cup::Shown);  // the other player has done something meanwhile
    co_return false;
  }
  co_await Closed(OkWindow::Open(texts.report));
  co_return true;
}

}  // namespace game
