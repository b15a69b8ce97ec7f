// Another player's profile.

#include <memory>
#include <string>
#include <utility>

#include "base/text.h"
#include "engine/draw/label.h"
#include "game/figures/portrait.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/others.h"

namespace game {

// Shows a player, a button to visit the café, and buttons that always match the current friendship.
class PlayerWindow : public WindowFor<ShowPlayer> {
 public:
  void Show(ShowPlayer what) override;

  HANDLER(OnVisit) { VisitPlayer(*player_); }
  HANDLER(OnReject) { Start(Do(FriendDeed::Reject)); }
  HANDLER(OnAccept) { Start(Do(FriendDeed::Accept)); }
  HANDLER(OnAsk) { Start(Do(FriendDeed::Ask)); }
  HANDLER(OnRelease) { Start(Do(FriendDeed::Release)); }
  HANDLER(OnWithdraw) { Start(Do(FriendDeed::Withdraw)); }

 private:
  // The handlers go through this wrapper rather than calling DoWithFriend directly, because the
  // window may have to close afterwards.
  Routine Do(FriendDeed deed);
  void ShowFriendship();

  FIELDS(Ref<Label>, LabelCafeLevelNum_, LabelCafeName_, LabelPlayerName_, LabelHighScoreNum_,
         LabelHighScoreStageName_, LabelIdNum_, LabelMessage_);
  FIELDS(Ref<Object>, ButtonRejectObject_, ButtonConfirmObject_, ButtonRequestObject_, ButtonReleaseObject_,
         ButtonFriendCancelObject_, ButtonVisitObject_, Bubble_);
  FIELDS(Ref<Portrait>, SpriteAvatar_);
  std::shared_ptr<const state::OtherPlayer> player_;
  // Copied from the request to open the window. False keeps the window open after a deed, with its
  // buttons changed to suit.
  bool closes_when_done_ = false;
  std::shared_ptr<void> hears_;
};
COMPONENT(PlayerWindow)

void PlayerWindow::Show(ShowPlayer what) {
  player_ = std::move(what.player);
  closes_when_done_ = what.closes_when_done;
  // Café name, player name and message are free text from players; without markup, brackets in
  // them are shown and not interpreted.
  for (Label* typed : {LabelCafeName_.get(), LabelPlayerName_.get(), LabelMessage_.get()})
    typed->SetMarkup(false);
  LabelCafeLevelNum_->SetText(std::to_string(player_->cafe_level));
  LabelCafeName_->SetText(player_->cafe_name);
  LabelPlayerName_->SetText(player_->player_name);
  LabelIdNum_->SetText(player_->player_id);
  LabelMessage_->SetText(player_->message);
  // An empty message hides the speech bubble, so no blank one is drawn.
  Bubble_->SetActive(!player_->message.empty());
  LabelHighScoreNum_->SetText(base::WithCommas(player_->high_score));
  // The stage ID is used only with a score above 0. Without a score, or with an ID the table
  // doesn't know, the stage name is cleared instead of keeping the layout's text.
  const auto* stage = player_->high_score ? state::master::Find(player_->high_score_stage_id) : nullptr;
  LabelHighScoreStageName_->SetText(stage ? stage->_name : "");
  SpriteAvatar_->ShowWhole(CharacterLook::Avatar(player_->figure_parts));

  const state::VisitedCafe& visit = *state::ThePlayer().visit;
  // Being at home is tested first, and the owner is looked at only during a visit. Visiting
  // account 7 hides the button in the window of player 7 and leaves it in everyone else's.
  const bool is_host = !visit.IsHome() && visit.owner->_id == player_->account_id;
  ButtonVisitObject_->SetActive(!is_host);  // the player is already there
  // Listens first and then draws once itself, since the event reports only later changes.
  hears_ = state::ThePlayer().friends->did_update.Hear(Bind(this, &PlayerWindow::ShowFriendship));
  ShowFriendship();
}

Routine PlayerWindow::Do(FriendDeed deed) {
  // Closing needs both a deed that succeeded and a caller that asked for it. After a failed one
  // the window stays, so the player can try again. Rows of the friends scene ask for closing; by
  // default it is off.
  if (co_await DoWithFriend(deed, player_) && closes_when_done_) OnClose();
}

// Sets all five buttons from the current friendship, so it can run any number of times. A player
// in state Request gets reject and accept together; Normal, Friend and WaitAccept get one button
// each: ask, release and withdraw.
void PlayerWindow::ShowFriendship() {
  const state::FriendState state = state::ThePlayer().friends->GetState(player_->account_id);
  ButtonRejectObject_->SetActive(state == state::FriendState::Request);
  ButtonConfirmObject_->SetActive(state == state::FriendState::Request);
  ButtonRequestObject_->SetActive(state == state::FriendState::Normal);
  ButtonReleaseObject_->SetActive(state == state::FriendState::Friend);
  ButtonFriendCancelObject_->SetActive(state == state::FriendState::WaitAccept);
}

}  // namespace game
