#pragma once
// A row of the friends' lists.

#include <functional>

#include "engine/draw/label.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/friends/friend_deeds.h"

namespace game {

// Somebody, with the buttons that fit; or, after a search, the way to the next one.
class FriendPanelView : public Component {
 public:
  static void Describe(Description& d);

  void Init(std::shared_ptr<PlayerData> player);
  void InitForSearchAgain();

  std::function<void()> did_search_again, did_change;  // a friendship or a request
  std::function<void(std::shared_ptr<PlayerData>)> did_push_player;

  void OnPushPlayerPanel() { did_push_player(player_); }
  void OnPushVisit();
  void OnPushReject() { Start(Do(FriendDeed::Reject)); }
  void OnPushConfirm() { Start(Do(FriendDeed::Accept)); }
  void OnPushRequest() { Start(Do(FriendDeed::Ask)); }
  void OnPushRequestRemove() { Start(Do(FriendDeed::Withdraw)); }
  void OnPushSearchAgain() { did_search_again(); }

 private:
  Routine Do(FriendDeed deed);

  Ref<Object> FriendListObject_, SearchAgainObject_, LastLoginObject_;
  Ref<Object> ButtonVisitObject_, ButtonRejectObject_, ButtonConfirmObject_, ButtonRequestObject_,
      ButtonFriendCancelObject_;
  Ref<UIPartAnimationTexture> AvatarSprite_;
  Ref<Label> LabelCafeLevelNum_, LabelLastLoginNum_, LabelPlayerName_;
  std::shared_ptr<PlayerData> player_;
};

}  // namespace game
