#include "game/friends/friend_panel_view.h"

#include "engine/object/description.h"
#include "game/friends/visits.h"
#include "state/friends/friend_data_info.h"
#include "state/player/game_data_info.h"

namespace game {

void FriendPanelView::Describe(Description& d) {
  d.Fields<&FriendPanelView::FriendListObject_, &FriendPanelView::SearchAgainObject_,
           &FriendPanelView::LastLoginObject_, &FriendPanelView::ButtonVisitObject_,
           &FriendPanelView::ButtonDisconfirmObject_, &FriendPanelView::ButtonConfirmObject_,
           &FriendPanelView::ButtonRequestObject_, &FriendPanelView::ButtonFriendCancelObject_,
           &FriendPanelView::AvatarSprite_, &FriendPanelView::LavelCaffeLvNum_,
           &FriendPanelView::LavelLastLoginNum_, &FriendPanelView::LavelPlayerName_>();
  d.Handlers<&FriendPanelView::OnPushPlayerPanel, &FriendPanelView::OnPushVisit,
             &FriendPanelView::OnPushDisconfirm, &FriendPanelView::OnPushConfirm,
             &FriendPanelView::OnPushRequest, &FriendPanelView::OnPushRequestRemove,
             &FriendPanelView::OnPushSearchAgain>();
}
COMPONENT(FriendPanelView)

void FriendPanelView::Init(std::shared_ptr<PlayerData> player) {
  player_ = std::move(player);
  const FriendDataInfo& friends = *GameDataInfo::Inst().FriendInfo;
  const FriendState state = friends.getStates(player_->AccountID);
  LastLoginObject_->SetActive(state == FriendState::Friend);
  ButtonVisitObject_->SetActive(state == FriendState::Friend);
  ButtonDisconfirmObject_->SetActive(state == FriendState::Request);
  ButtonConfirmObject_->SetActive(state == FriendState::Request);
  ButtonRequestObject_->SetActive(state == FriendState::Normal);
  ButtonFriendCancelObject_->SetActive(state == FriendState::WaitAccept);
  LavelCaffeLvNum_->SetText(std::to_string(player_->CaffeLevel));
  LavelLastLoginNum_->SetText(player_->LastLogin);
  LavelPlayerName_->SetMarkup(false);
  LavelPlayerName_->SetText(player_->PlayerName);
  AvatarSprite_->CreateFaceTexture(CharacterLook::Avatar(
      GameDataAvatarInfo::ConverToParts(friends.GetOtherEquipAvatarCostume(player_->AccountID))));
}

void FriendPanelView::InitForSearchAgain() {
  FriendListObject_->SetActive(false);
  SearchAgainObject_->SetActive(true);
}

void FriendPanelView::OnPushVisit() {
  VisitPlayer(*player_);
}

Routine FriendPanelView::Do(FriendDeed deed) {
  if (co_await DoWithFriend(deed, player_)) DidChange();
}

}  // namespace game
