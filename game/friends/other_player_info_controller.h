#pragma once
// Another player's profile.

#include "game/figures/ui_part_animation_texture.h"
#include "game/friends/friend_deeds.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/friends/friend_info.h"

namespace game {

// Who somebody is, the way into his café, and what fits the friendship with him: as it is now, so the buttons
// change with every deed.
class OtherPlayerInfoController : public UIDialogBase<UIDialogView> {
 public:
  static void Describe(Description& d);

  // `did_change` runs after each deed.
  static void Open(std::shared_ptr<const PlayerData> player, std::function<void()> did_change = {});

  void OnPushClose() { Close({}); }
  void OnPushVisit();
  void OnPushReject() { Start(Do(FriendDeed::Reject)); }
  void OnPushConfirm() { Start(Do(FriendDeed::Accept)); }
  void OnPushRequest() { Start(Do(FriendDeed::Ask)); }
  void OnPushRelease() { Start(Do(FriendDeed::Release)); }
  void OnPushRemoveRequest() { Start(Do(FriendDeed::Withdraw)); }

 private:
  void Show();
  void SetFriendRequestButton();
  Routine Do(FriendDeed deed);

  Ref<Label> LabelCafeLevelNum_, LabelCafeName_, LabelPlayerName_, LabelHighScoreNum_,
      LabelHighScoreStageName_, LabelIdNum_, LabelMessage_;
  Ref<Object> ButtonRejectObject_, ButtonConfirmObject_, ButtonRequestObject_, ButtonReleaseObject_,
      ButtonFriendCancelObject_;
  Ref<UIPartAnimationTexture> SpriteAvatar_;
  std::shared_ptr<const PlayerData> player_;
  std::function<void()> did_change_;
  std::shared_ptr<void> hears_;
};

}  // namespace game
