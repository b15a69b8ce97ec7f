/*
 * Fills a list row for a player and runs the deeds its buttons stand for. Init looks up the
 * friendship and shows the matching buttons; a press goes through Do to DoWithFriend, and
 * did_change tells the owner of a success. The row does not follow later changes itself, so the
 * owner has to fill it again.
 */
#include "game/friends/friend_panel_view.h"

#include "engine/object/description.h"
#include "game/friends/visits.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"

namespace game {

void FriendPanelView::Describe(Description& d) {
  d.Fields<&FriendPanelView::FriendListObject_, &FriendPanelView::SearchAgainObject_,
           &FriendPanelView::LastLoginObject_, &FriendPanelView::ButtonVisitObject_,
           &FriendPanelView::ButtonRejectObject_, &FriendPanelView::ButtonConfirmObject_,
           &FriendPanelView::ButtonRequestObject_, &FriendPanelView::ButtonFriendCancelObject_,
           &FriendPanelView::AvatarSprite_, &FriendPanelView::LabelCafeLevelNum_,
           &FriendPanelView::LabelLastLoginNum_, &FriendPanelView::LabelPlayerName_>();
  d.Handlers<&FriendPanelView::OnPushPlayerPanel, &FriendPanelView::OnPushVisit,
             &FriendPanelView::OnPushReject, &FriendPanelView::OnPushConfirm, &FriendPanelView::OnPushRequest,
             &FriendPanelView::OnPushRequestRemove, &FriendPanelView::OnPushSearchAgain>();
}
COMPONENT(FriendPanelView)

void FriendPanelView::Init(std::shared_ptr<PlayerData> player) {
  player_ = std::move(player);
  const FriendInfo& friends = *GameDataInfo::Inst().friend_info;
  const FriendState state = friends.GetState(player_->account_id);
  // Each object is set both ways, so a refilled row keeps no old buttons. For Request, Reject and
  // Confirm appear together and the others vanish.
  LastLoginObject_->SetActive(state == FriendState::Friend);
  ButtonVisitObject_->SetActive(state == FriendState::Friend);
  ButtonRejectObject_->SetActive(state == FriendState::Request);
  ButtonConfirmObject_->SetActive(state == FriendState::Request);
  ButtonRequestObject_->SetActive(state == FriendState::Normal);
  ButtonFriendCancelObject_->SetActive(state == FriendState::WaitAccept);
  LabelCafeLevelNum_->SetText(std::to_string(player_->cafe_level));
  LabelLastLoginNum_->SetText(player_->last_login);
  // Must be off for the name, which the player chose and which could contain mark-up.
  LabelPlayerName_->SetMarkup(false);
  LabelPlayerName_->SetText(player_->player_name);
  AvatarSprite_->CreateFaceTexture(CharacterLook::Avatar(
      AvatarInfo::ConvertToParts(friends.GetOtherEquipAvatarCostume(player_->account_id))));
}

// Sets no player_, so this row has nobody to visit or befriend.
void FriendPanelView::InitForSearchAgain() {
  FriendListObject_->SetActive(false);
  SearchAgainObject_->SetActive(true);
}

void FriendPanelView::OnPushVisit() {
  VisitPlayer(*player_);
}

Routine FriendPanelView::Do(FriendDeed deed) {
  // A refusal or failure returns false and stays silent. The owner must have set did_change, since
  // calling an empty std::function throws.
  if (co_await DoWithFriend(deed, player_)) did_change();
}

}  // namespace game
