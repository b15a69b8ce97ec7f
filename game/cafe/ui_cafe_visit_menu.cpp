/*
 * Fills the menu over a visited café from visiting_cafe and keeps its friend buttons in step with
 * friend_info. Init needs the visit's owner to be set, since the names and the friendship are read
 * from it. The taps lead on to another café, to the owner's profile or to a friend request, and
 * each reads the visit again.
 */
#include "game/cafe/ui_cafe_visit_menu.h"

#include "engine/object/description.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "state/friends/friend_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/others.h"

namespace game {

COMPONENT(UICafeVisitMenu)

void UICafeVisitMenu::Init() {
  using state::CafeDefine::CafeType;
  const state::VisitingCafeInfo& visit = *state::GameDataInfo::Inst().visiting_cafe;
  // Players choose these names, so markup in them must show as plain text. It is switched off
  // before the texts are set.
  for (Label* label : {VisitNameCafeLabel_.get(), VisitNameLabel_.get()}) label->SetMarkup(false);
  VisitNameCafeLabel_->SetText(visit.owner->_cafe_name);
  VisitNameLabel_->SetText(visit.owner->_user_name);
  // The name of an NPC's café takes no touches, so it can't lead to a profile.
  if (visit.cafe_type == CafeType::NpcFriend) VisitNameButtonCollider_->SetEnabled(false);

  ShowFriendship();
  // ShowFriendship has run once by now; from here on it follows each update of the friends.
  hears_friends_ =
      state::GameDataInfo::Inst().friend_info->did_update.Hear(Bind(this, &UICafeVisitMenu::ShowFriendship));
  object().SetActive(true);
}

void UICafeVisitMenu::ShowFriendship() {
  const state::VisitingCafeInfo& visit = *state::GameDataInfo::Inst().visiting_cafe;
  const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
  const state::FriendState owner = friends.GetState(visit.owner->_id);
  // Request means that the owner has asked, which the same button accepts. In other states there
  // is nothing to ask, and it is hidden.
  const bool can_ask = owner == state::FriendState::Normal || owner == state::FriendState::Request;
  VisitButtonAddFriend_->SetActive(can_ask && visit.cafe_type != state::CafeDefine::CafeType::NpcFriend);
  // Without friends there is no friend's café to go to.
  VisitButtonFriend_->SetActive(!friends.FriendIds().empty());
}

void UICafeVisitMenu::OnClickVisitFriend() {
  VisitFriend();
}

void UICafeVisitMenu::OnClickVisitRandom() {
  VisitStranger();
}

void UICafeVisitMenu::OnClickVisitFriendName() {
  const state::VisitingCafeInfo& visit = *state::GameDataInfo::Inst().visiting_cafe;
  Open(ShowPlayer{state::GameDataInfo::Inst().friend_info->ToPlayerData(*visit.owner, visit.owner_costumes)});
}

Routine UICafeVisitMenu::AddFriend() {
  const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
  const wire::Other& owner = *state::GameDataInfo::Inst().visiting_cafe->owner;
  // Looked up at the tap, so a request that came in during the visit is accepted rather than
  // answered with a second one.
  const bool has_asked = friends.GetState(owner._id) == state::FriendState::Request;
  co_await DoWithFriend(has_asked ? FriendDeed::Accept : FriendDeed::Ask, friends.ToPlayerData(owner, {}),
                        AskedIn::Cafe);
}

}  // namespace game
