/*
 * Takes the player to another café by collecting its data in a fresh VisitedCafe, which replaces
 * the shared ThePlayer().visit when it is complete. The entry points at the end start a routine on
 * the current scene. For a real player that is Go, which runs Load and then Enter; GoToStranger
 * first picks somebody and then awaits Go, while GoNextDoor builds the café from master tables
 * without Load. A living ButtonsHeld marks a visit in progress, and the entry points check for it.
 */
#include "game/friends/visits.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <utility>

#include "game/api/other_api.h"
#include "game/cafe/screens.h"
#include "game/frame/scene_base.h"
#include "game/frame/scene_change.h"
#include "game/menu/leaving.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/furnishings.h"
#include "state/common/random.h"
#include "state/common/server_time.h"
#include "state/cooking/stove.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/api/avatar.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/customer.h"
#include "wire/api/other.h"
#include "wire/api/tray_service.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_npc.h"

namespace game {
namespace {

using state::CafeType;

// Shows the small overlay for requests while it exists.
struct Connecting {
  // The requests in Load use Cup::Hidden, so this one sign stays up across all of them. The
  // destructor takes it down on every way out of Load, failures included.
  Connecting() { TheServerLine().ShowRequestCup(true); }
  ~Connecting() { TheServerLine().ShowRequestCup(false); }
};

// The player to visit.
struct Host {
  wire::Id<wire::User> id;
  std::string token;  // to search for a stranger again
};

// `visit` must be empty, so that nothing is left of the last owner.
RoutineOf<bool> Load(Host host, state::VisitedCafe& visit) {
  const Connecting sign;
  // The avatar, the clerks, the trays and the customers are optional: if one of these requests
  // fails, that part stays empty and loading goes on. From GetList onwards a failure ends the
  // visit.
  const auto costumes =
      co_await api::Ask<wire::ResponseAvatarGetOther>(wire::RequestAvatarGetOther{host.id}, Cup::Hidden);
  if (costumes) visit.UpdateAvatar(costumes->_other_equip_avatar_costume_list);
  const auto clerk = co_await api::Ask<wire::ResponseClerkGetOtherCafeDeck>(
      wire::RequestClerkGetOtherCafeDeck{host.id}, Cup::Hidden);
  if (clerk) visit.UpdateClerks(clerk->_other_card_list);
  const auto trays = co_await api::Ask<wire::ResponseTrayServiceGetOtherList>(
      wire::RequestTrayServiceGetOtherList{host.id}, Cup::Hidden);
  if (trays) visit.UpdateTrayService(trays->_other_tray_service_list);
  const auto customers = co_await api::Ask<wire::ResponseCustomerGetReceivedHelpListByUserId>(
      wire::RequestCustomerGetReceivedHelpListByUserId{host.id}, Cup::Hidden);
  if (customers) visit.UpdateCustomers(host.id, *customers.record);

  if (!co_await OtherApi::GetList(Cup::Hidden)) co_return false;
  // The list has just been fetched, so the friendship is decided on fresh data and not on what the
  // caller believed.
  if (state::ThePlayer().friends->GetState(host.id) == state::FriendState::Friend) {
    visit.cafe_type = CafeType::Friend;
    visit.owner = state::ThePlayer().friends->FindOther(host.id);
  } else {
    // The record of a stranger may be hours old, and the café may have grown since then.
    visit.cafe_type = CafeType::Random;
    const auto found =
        co_await api::Ask<wire::ResponseOtherSearch>(wire::RequestOtherSearch{host.token}, Cup::Hidden);
    if (found) visit.owner = found->_other_data;
  }
  // Both branches can leave the owner empty: the friend may not be found, or the search may have
  // failed.
  if (!visit.owner) co_return false;
  const auto cafe =
      co_await api::Ask<wire::ResponseCafeOtherLoad>(wire::RequestCafeOtherLoad{host.id}, Cup::Hidden);
  // An answer can arrive without café data, so both are tested.
  if (!cafe || !cafe->_other_cafe_data) co_return false;
  visit.Update(*cafe.record);
  co_return true;
}

// The old visit is overwritten here and not earlier, and before the café screen opens. Waiting for
// the curtain keeps the caller's ButtonsHeld alive, so no second visit can start during the change
// of scene.
Routine Enter(state::VisitedCafe visit) {
  *state::ThePlayer().visit = std::move(visit);
  Open(ShowCafe{.is_home = false});
  co_await Until([] { return !Curtain::IsChanging(); });
}

// Takes the host by value, because the routine goes on after its caller has returned. The buttons
// are held before MayLeave is awaited, so they stay disabled during that wait too.
Routine Go(Host host) {
  const ButtonsHeld held;
  if (!co_await MayLeave()) co_return;
  // If Load fails, this half-filled café is dropped and ThePlayer().visit is untouched.
  state::VisitedCafe visit;
  if (co_await Load(std::move(host), visit)) co_await Enter(std::move(visit));
}

Routine GoToStranger() {
  const ButtonsHeld held;
  // Applied to the old list as well as to a new one, since a stranger of the last search may have
  // become a friend meanwhile.
  const auto is_stranger = [](const auto& player) {
    return state::ThePlayer().friends->GetState(player->account_id) != state::FriendState::Friend;
  };
  // Visit the strangers of the last search in their order, then search for others.
  state::Friends::Players left;
  // With strangers A, B, C, D and the café of B on show, left becomes C, D and the next visit goes
  // to C. At D, or if the owner isn't in the list, left stays empty and a new search follows.
  if (state::ThePlayer().visit->cafe_type == CafeType::Random) {
    const auto& strangers = state::ThePlayer().friends->Strangers();
    const auto here =
        std::ranges::find(strangers, state::ThePlayer().visit->owner->_id, &state::OtherPlayer::account_id);
    if (here != strangers.end())
      std::copy_if(here + 1, strangers.end(), std::back_inserter(left), is_stranger);
  }
  if (left.empty()) {
    if (!co_await OtherApi::GetNonFriend(Cup::Shown)) co_return;
    std::ranges::copy_if(state::ThePlayer().friends->Strangers(), std::back_inserter(left), is_stranger);
  }
  // Even a new search may return nobody, or nobody but friends.
  if (left.empty()) {
    OkWindow::Open("訪問できるカフェがありません。");
    co_return;
  }
  // Go creates a second ButtonsHeld while the one above still lives, so ButtonsHeld must allow
  // nesting.
  co_await Go({left.front()->account_id, left.front()->player_id});
}

// Builds from the master tables what Load gets from the server, so Enter can treat both alike.
state::VisitedCafe CafeNextDoor(const wire::Npc& owner) {
  state::VisitedCafe visit;
  visit.cafe_type = CafeType::NpcFriend;
  for (const wire::NpcClerk& clerk : state::master::Table<wire::NpcClerk>()) {
    // Looks the card up by its clerk, not by its own id. A clerk without a card is left out.
    const auto* card = state::master::Find(&wire::Card::_clerk_id, clerk._clerk_id);
    if (card) visit.clerks.push_back({uint64_t{clerk._id}, card->_id});
  }
  state::FurniturePieces items;
  // The id of the table row becomes the id of the piece. The stoves and trays below name their
  // furniture by the same id, so it must not be renumbered.
  for (const wire::NpcCafeFurniture& piece : state::master::Table<wire::NpcCafeFurniture>()) {
    items.push_back(std::make_shared<state::FurniturePiece>(
        uint64_t{piece._id}, wire::OtherCafeFurniture{._id = uint64_t{piece._id},
                                                      ._user_id = uint64_t{owner._id},
                                                      ._furniture_id = piece._furniture_id,
                                                      ._position_x = piece._position_x,
                                                      ._position_y = piece._position_y,
                                                      ._direction = piece._direction,
                                                      ._enabled_flag = true}));
  }
  for (const wire::NpcCooking& cooking : state::master::Table<wire::NpcCooking>()) {
    const auto* piece = state::master::Find(cooking._npc_cafe_furniture_id);
    // A dish whose furniture isn't in the table has no stove to stand on and is skipped.
    if (!piece) continue;
    const auto stove =
        std::make_shared<state::Stove>(piece->_furniture_id, uint64_t{piece->_id}, uint64_t{piece->_id}, 3);
    stove->UpdateCooking(state::Cooking(uint64_t{cooking._id}, cooking._dish_id, state::DateTimeNow(), 1));
    visit.stoves.push_back(stove);
  }
  for (const wire::NpcTrayService& tray : state::master::Table<wire::NpcTrayService>()) {
    if (tray._npc_id == owner._id)
      visit.trays.push_back({uint64_t{tray._npc_cafe_furniture_id}, tray._dish_id, 999});
  }
  visit.furniture = std::make_shared<state::Furnishings>(
      state::kRoomSpaceInitialWidth + owner._space_expansion_num, owner._floor_furniture_id,
      owner._wall_furniture_id, std::move(items));
  // This id comes from wire::Npc, not from a player's account. Code that compares the owner with
  // players must check cafe_type first, as GoToStranger and VisitFriend do.
  visit.owner = std::make_shared<wire::Other>(wire::Other{
      ._id = uint64_t{owner._id},
      ._user_name = owner._user_name,
      ._one_word_message = owner._one_word_message,
      ._lv = owner._lv,
      ._cafe_name = owner._cafe_name,
      ._add_cafe_space_count = owner._space_expansion_num,
      ._max_high_score = owner._puzzle_best_score,
      ._max_high_score_stage_id = owner._puzzle_best_stage_id,
      ._last_login_datetime = state::DateTimeNow(),
  });
  return visit;
}

// Checks for an empty table before MayLeave, so the player isn't asked to leave for nothing. The
// visit goes to the first row of the table.
Routine GoNextDoor() {
  const ButtonsHeld held;
  const auto owners = state::master::Table<wire::Npc>();
  if (owners.begin() == owners.end() || !co_await MayLeave()) co_return;
  co_await Enter(CafeNextDoor(*owners.begin()));
}

// The routine ends with the old scene. Does nothing if a visit is already being loaded.
void Begin(Routine (*go)()) {
  // Takes a function and not a started routine, so nothing is created when a visit is running or
  // no scene exists.
  if (ButtonsHeld::Exists()) return;
  if (SceneBase* scene = SceneBase::Current()) scene->Start(go());
}

}  // namespace

// Copies the two ids into a Host before returning, so the player needn't outlive the call.
void VisitPlayer(const state::OtherPlayer& player) {
  SceneBase* scene = SceneBase::Current();
  if (scene && !ButtonsHeld::Exists()) scene->Start(Go({player.account_id, player.player_id}));
}

// With friends A, B, C and the café of B on show, the choice is between A and C. A single friend
// is kept even when already being visited, as otherwise nobody would be left to choose.
void VisitFriend() {
  state::Friends::Players friends = state::ThePlayer().friends->GetPlayers(state::FriendState::Friend);
  // Not the friend whose café is on show, if there are others.
  if (friends.size() > 1 && state::ThePlayer().visit->cafe_type == CafeType::Friend)
    std::erase_if(friends,
                  [](const auto& one) { return one->account_id == state::ThePlayer().visit->owner->_id; });
  if (!friends.empty()) VisitPlayer(*friends[state::TheRandom().Below(friends.size())]);
}

void VisitStranger() {
  Begin(GoToStranger);
}

void VisitNeighbour() {
  Begin(GoNextDoor);
}

}  // namespace game
