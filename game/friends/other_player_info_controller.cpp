// Another player's profile.

#include "base/text.h"
#include "engine/draw/label.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/friends/friend_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/others.h"

namespace game {

// Shows a player, a button to visit the café, and buttons that always match the current friendship.
class OtherPlayerInfoController : public WindowFor<ShowPlayer, UIDialogView> {
 public:
  void Show(ShowPlayer what) override;

  HANDLER(OnPushClose) { Close(); }
  HANDLER(OnPushVisit) { VisitPlayer(*player_); }
  // This handler and the ones below only start the deed. The buttons follow through did_update, so
  // nothing here has to redraw them.
  HANDLER(OnPushReject) { Start(DoWithFriend(FriendDeed::Reject, player_)); }
  HANDLER(OnPushConfirm) { Start(DoWithFriend(FriendDeed::Accept, player_)); }
  HANDLER(OnPushRequest) { Start(DoWithFriend(FriendDeed::Ask, player_)); }
  HANDLER(OnPushRelease) { Start(DoWithFriend(FriendDeed::Release, player_)); }
  HANDLER(OnPushRemoveRequest) { Start(DoWithFriend(FriendDeed::Withdraw, player_)); }

 private:
  void ShowFriendship();

  FIELDS(Ref<Label>, LabelCafeLevelNum_, LabelCafeName_, LabelPlayerName_, LabelHighScoreNum_,
         LabelHighScoreStageName_, LabelIdNum_, LabelMessage_);
  FIELDS(Ref<Object>, ButtonRejectObject_, ButtonConfirmObject_, ButtonRequestObject_, ButtonReleaseObject_,
         ButtonFriendCancelObject_, ButtonVisitObject_);
  FIELDS(Ref<UIPartAnimationTexture>, SpriteAvatar_);
  // Shared ownership keeps the player alive for the window, even if the list it came from is
  // replaced.
  std::shared_ptr<const state::PlayerData> player_;
  // Holds what Hear returned for the window's listening to friendship updates.
  std::shared_ptr<void> hears_;
};
COMPONENT(OtherPlayerInfoController)

void OtherPlayerInfoController::Show(ShowPlayer what) {
  player_ = std::move(what.player);
  // These three texts are written by players, so markup is turned off and brackets in them show as
  // typed.
  for (Label* typed : {LabelCafeName_.get(), LabelPlayerName_.get(), LabelMessage_.get()})
    typed->SetMarkup(false);
  LabelCafeLevelNum_->SetText(std::to_string(player_->cafe_level));
  LabelCafeName_->SetText(player_->cafe_name);
  LabelPlayerName_->SetText(player_->player_name);
  LabelIdNum_->SetText(player_->player_id);
  LabelMessage_->SetText(player_->message);
  LabelHighScoreNum_->SetText(base::WithCommas(player_->high_score));
  // A score of 0 means there is no best stage to look up: the number reads "0" and the stage name
  // stays empty. A stage missing from the table gives an empty name as well.
  const auto* stage = player_->high_score ? state::master::Get(player_->high_score_stage_id) : nullptr;
  LabelHighScoreStageName_->SetText(stage ? stage->_name : "");
  SpriteAvatar_->CreateTexture(CharacterLook::Avatar(player_->avatar_data));

  const state::VisitingCafeInfo& visit = *state::GameDataInfo::Inst().visiting_cafe;
  // The owner is read only when the visit isn't at home; the order of the two tests keeps it so.
  // If the visited café's owner has this player's account ID, the visit button is hidden.
  const bool is_host = !visit.IsHome() && visit.owner->_id == player_->account_id;
  ButtonVisitObject_->SetActive(!is_host);  // the player is already there
  hears_ = state::GameDataInfo::Inst().friend_info->did_update.Hear(
      Bind(this, &OtherPlayerInfoController::ShowFriendship));
  // The callback covers later changes only, so the first state of the buttons is set by hand.
  ShowFriendship();
}

// Reads the friendship anew on every call and switches all five buttons, so none is left over from
// the previous state. After an accepted request, for example, reject and accept go and release
// appears. The visit button isn't touched; Show decides it once.
void OtherPlayerInfoController::ShowFriendship() {
  const state::FriendState state = state::GameDataInfo::Inst().friend_info->GetState(player_->account_id);
  ButtonRejectObject_->SetActive(state == state::FriendState::Request);
  ButtonConfirmObject_->SetActive(state == state::FriendState::Request);
  ButtonRequestObject_->SetActive(state == state::FriendState::Normal);
  ButtonReleaseObject_->SetActive(state == state::FriendState::Friend);
  ButtonFriendCancelObject_->SetActive(state == state::FriendState::WaitAccept);
}

}  // namespace game
