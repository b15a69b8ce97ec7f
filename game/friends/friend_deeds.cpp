#include "game/friends/friend_deeds.h"

#include "base/text.h"
#include "game/api/other_api.h"
#include "game/uikit/dialogs/answers.h"

namespace game {
namespace {

struct Texts {
  std::string_view question, report;
};

Texts TextsOf(FriendDeed deed) {
  switch (deed) {
    case FriendDeed::Reject:
      return {"フレンド申請を却下します。\nよろしいですか？", "フレンド申請を却下しました。"};
    case FriendDeed::Accept:
      return {"フレンド申請を許可します。\nよろしいですか？", "フレンド申請を許可しました。"};
    case FriendDeed::Withdraw:
      return {"フレンド申請を取り消します。\nよろしいですか？", "フレンド申請を取り消しました。"};
    case FriendDeed::Ask:
      return {"フレンド申請を送ります。\nよろしいですか？", "フレンド申請を送りました。"};
    case FriendDeed::Release:
      return {"フレンドを解除します。\nよろしいですか？", "フレンドを解除しました。"};
  }
  return {};
}

api::Outcome Send(FriendDeed deed, uint64_t player) {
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
      break;
  }
  return OtherApi::FriendRemove(player);
}

}  // namespace

RoutineOf<bool> DoWithFriend(FriendDeed deed, std::shared_ptr<const PlayerData> player) {
  const Texts texts = TextsOf(deed);
  // A name is never mark-up.
  const std::string question =
      base::Replace(player->player_name, "[", "［") + "\n\n" + std::string(texts.question);
  if (!co_await Answer(UIDialogYesNo::Open(question, false))) co_return false;
  if (!co_await Send(deed, player->account_id)) co_return false;
  co_await Closed(UIDialogYes::Open(texts.report));
  co_return true;
}

}  // namespace game
