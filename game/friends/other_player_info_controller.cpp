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
  d.Fields<&Self::LabelCafeLevelNum_, &Self::LabelCafeName_, &Self::LabelPlayerName_,
           &Self::LabelHighScoreNum_, &Self::LabelHighScoreStageName_, &Self::LabelIdNum_,
           &Self::LabelMessage_, &Self::ButtonRejectObject_, &Self::ButtonConfirmObject_,
           &Self::ButtonRequestObject_, &Self::ButtonReleaseObject_, &Self::ButtonFriendCancelObject_,
           &Self::SpriteAvatar_>();
  d.Handlers<&Self::OnPushClose, &Self::OnPushVisit, &Self::OnPushReject, &Self::OnPushConfirm,
             &Self::OnPushRequest, &Self::OnPushRelease, &Self::OnPushRemoveRequest>();
}
COMPONENT(OtherPlayerInfoController)

void OtherPlayerInfoController::Open(std::shared_ptr<const PlayerData> player,
                                     std::function<void()> did_change) {
  auto& window = *InstantiateAs<OtherPlayerInfoController>("friends/OtherPlayerInfo");
  window.player_ = std::move(player);
  window.did_change_ = std::move(did_change);
  window.Show();
  window.Init();
  window.SetOverlay();
}

void OtherPlayerInfoController::Show() {
  for (Label* typed : {LabelCafeName_.get(), LabelPlayerName_.get(), LabelMessage_.get()})
    typed->SetMarkup(false);
  LabelCafeLevelNum_->SetText(std::to_string(player_->cafe_level));
  LabelCafeName_->SetText(player_->cafe_name);
  LabelPlayerName_->SetText(player_->player_name);
  LabelIdNum_->SetText(player_->player_id);
  LabelMessage_->SetText(player_->message);
  LabelHighScoreNum_->SetText(base::WithCommas(player_->high_score));
  const auto* stage =
      player_->high_score ? master::Get(wire::Id<wire::Stage>(player_->high_score_stage_id)) : nullptr;
  LabelHighScoreStageName_->SetText(stage ? stage->_name : "");
  SpriteAvatar_->CreateTexture(CharacterLook::Avatar(player_->avatar_data));
  hears_ = GameDataInfo::Inst().friend_info->event_update.Hear(
      Bind(this, &OtherPlayerInfoController::SetFriendRequestButton));
  SetFriendRequestButton();
}

void OtherPlayerInfoController::SetFriendRequestButton() {
  const FriendState state = GameDataInfo::Inst().friend_info->GetState(player_->account_id);
  ButtonRejectObject_->SetActive(state == FriendState::Request);
  ButtonConfirmObject_->SetActive(state == FriendState::Request);
  ButtonRequestObject_->SetActive(state == FriendState::Normal);
  ButtonReleaseObject_->SetActive(state == FriendState::Friend);
  ButtonFriendCancelObject_->SetActive(state == FriendState::WaitAccept);
}

void OtherPlayerInfoController::OnPushVisit() {
  VisitPlayer(*player_);
}

Routine OtherPlayerInfoController::Do(FriendDeed deed) {
  if (co_await DoWithFriend(deed, player_) && did_change_) did_change_();
}

}  // namespace game
