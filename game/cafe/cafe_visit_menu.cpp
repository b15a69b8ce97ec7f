/*
 * Runs the buttons over a visited café, reading the owner and the kind of café from the player's
 * current visit. Init fills in the names once, while ShowFriendship runs again whenever the
 * friends change, so the request button follows the owner's state. The visit must be set before
 * Init, since it is used without a test.
 */
#include "game/cafe/cafe_visit_menu.h"

#include "engine/object/description.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "state/common/cafe_name.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "wire/structures/others.h"

namespace game {

COMPONENT(CafeVisitMenu)

void CafeVisitMenu::Init() {
  using state::CafeType;
  const state::VisitedCafe& visit = *state::ThePlayer().visit;
  // Names are written by players, so markup is turned off before the texts are set and a tag in a
  // name shows as plain characters.
  for (Label* label : {VisitNameCafeLabel_.get(), VisitNameLabel_.get()}) label->SetMarkup(false);
  VisitNameCafeLabel_->SetText(state::NameForOthers(visit.owner->_cafe_name, visit.owner->_user_name));
  VisitNameLabel_->SetText(visit.owner->_user_name);
  // The name of such an owner is no button, so its touch area is switched off.
  if (visit.cafe_type == CafeType::NpcFriend) VisitNameButtonCollider_->SetEnabled(false);

  ShowFriendship();
  // The call above sets the first state, this one the later ones. The subscription is kept in a
  // member so that it lasts beyond Init.
  hears_friends_ = state::ThePlayer().friends->did_update.Hear(Bind(this, &CafeVisitMenu::ShowFriendship));
  object().SetActive(true);
}

void CafeVisitMenu::ShowFriendship() {
  const state::VisitedCafe& visit = *state::ThePlayer().visit;
  const state::Friends& friends = *state::ThePlayer().friends;
  const state::FriendState owner = friends.GetState(visit.owner->_id);
  // Request is included because the same button then accepts the owner's request; in other states
  // it is hidden.
  const bool can_ask = owner == state::FriendState::Normal || owner == state::FriendState::Request;
  VisitButtonAddFriend_->SetActive(can_ask && visit.cafe_type != state::CafeType::NpcFriend);
  // Depends on whether the player has any friend to visit, not on this owner.
  VisitButtonFriend_->SetActive(!friends.FriendIds().empty());
}

void CafeVisitMenu::OnNextFriend() {
  VisitFriend();
}

void CafeVisitMenu::OnNextStranger() {
  VisitStranger();
}

void CafeVisitMenu::OnOwner() {
  const state::VisitedCafe& visit = *state::ThePlayer().visit;
  Open(ShowPlayer{state::ThePlayer().friends->ToPlayer(*visit.owner, visit.owner_costumes)});
}

Routine CafeVisitMenu::AddFriend() {
  const state::Friends& friends = *state::ThePlayer().friends;
  const wire::Other& owner = *state::ThePlayer().visit->owner;
  // Read again at the tap, so a request that came in since the menu opened is accepted rather than
  // answered with a new one.
  const bool has_asked = friends.GetState(owner._id) == state::FriendState::Request;
  co_await DoWithFriend(has_asked ? FriendDeed::Accept : FriendDeed::Ask, friends.ToPlayer(owner, {}),
                        AskedIn::Cafe);
}

}  // namespace game
