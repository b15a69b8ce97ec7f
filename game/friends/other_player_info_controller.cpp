#include "game/friends/other_player_info_controller.h"

#include "base/text.h"
#include "game/friends/visits.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"

namespace game {

void OtherPlayerInfoController::Describe(Description& d) {
  using Self = OtherPlayerInfoController;
  UIDialogBase::Describe(d);
  d.Fields<&Self::LavelCaffeLvNum_, &Self::LavelCaffeName_, &Self::LavelPlayerName_,
           &Self::LavelHighScoreNum_, &Self::LavelHighScoreStageName_, &Self::LavelIDNum_,
           &Self::LavelMessage_, &Self::ButtonDisconfirmObj_, &Self::ButtonConfirmObj_,
           &Self::ButtonRequestObj_, &Self::ButtonReleaseObj_, &Self::ButtonFriendCancelObj_,
           &Self::SpAvater_>();
  d.Handlers<&Self::OnPushClose, &Self::OnPushVisit, &Self::OnPushDisconfirm, &Self::OnPushConfirm,
             &Self::OnPushRequest, &Self::OnPushRelease, &Self::OnPushRemoveRequest>();
}
COMPONENT(OtherPlayerInfoController)

void OtherPlayerInfoController::Open(std::shared_ptr<const PlayerData> player,
                                     std::function<void()> didChange) {
  auto& window = *InstantiateAs<OtherPlayerInfoController>("Prefab/OtherPlayer/Dialog_OtherPlayer");
  window.player_ = std::move(player);
  window.did_change_ = std::move(didChange);
  window.Show();
  window.Init();
  window.SetOverlay();
}

void OtherPlayerInfoController::Show() {
  for (Label* typed : {LavelCaffeName_.get(), LavelPlayerName_.get(), LavelMessage_.get()})
    typed->SetMarkup(false);
  LavelCaffeLvNum_->SetText(std::to_string(player_->CaffeLevel));
  LavelCaffeName_->SetText(player_->CaffeName);
  LavelPlayerName_->SetText(player_->PlayerName);
  LavelIDNum_->SetText(player_->PlayerID);
  LavelMessage_->SetText(player_->Message);
  LavelHighScoreNum_->SetText(base::WithCommas(player_->HighScore));
  const auto* stage =
      player_->HighScore ? master::Get(wire::Id<wire::Stage>(player_->HighScoreStageID)) : nullptr;
  LavelHighScoreStageName_->SetText(stage ? stage->_name : "");
  SpAvater_->CreateTexture(CharacterLook::Avatar(player_->AvatarData));
  hears_ = GameDataInfo::Inst().FriendInfo->EventUpdate.Hear(
      Bind(this, &OtherPlayerInfoController::SetFriendRequestButton));
  SetFriendRequestButton();
}

void OtherPlayerInfoController::SetFriendRequestButton() {
  const FriendState state = GameDataInfo::Inst().FriendInfo->getStates(player_->AccountID);
  ButtonDisconfirmObj_->SetActive(state == FriendState::Request);
  ButtonConfirmObj_->SetActive(state == FriendState::Request);
  ButtonRequestObj_->SetActive(state == FriendState::Normal);
  ButtonReleaseObj_->SetActive(state == FriendState::Friend);
  ButtonFriendCancelObj_->SetActive(state == FriendState::WaitAccept);
}

void OtherPlayerInfoController::OnPushVisit() {
  VisitPlayer(*player_);
}

Routine OtherPlayerInfoController::Do(FriendDeed deed) {
  if (co_await DoWithFriend(deed, player_) && did_change_) did_change_();
}

}  // namespace game
