// Visits of neighbours.

#include <algorithm>
#include <vector>

#include "server/answers/friends.h"
#include "server/rules/helps.h"
#include "server/rules/neighbours.h"
#include "server/rules/others.h"

namespace server {
namespace {

// A random time around the usual pause from now, but not at night.
base::DateTime NextCall(Player& player, base::Duration usual) {
  const base::DateTime next = player.now + player.chance.Around(usual);
  const base::DateTime morning = next.Midnight() + base::Duration::WholeSeconds(7 * 3600);
  const base::DateTime night = next.Midnight() + base::Duration::WholeSeconds(23 * 3600);
  // A time of 3:00 becomes 7:00 of the same day; 23:00 or later becomes 7:00 of the next day.
  if (next < morning) return morning;
  return next < night ? next : morning + base::Duration::WholeSeconds(24 * 3600);
}

// The neighbours who are friends of the player, or those who aren't.
std::vector<Player*> Callers(Player& player, bool friends) {
  std::vector<Player*> callers;
  for (const auto& neighbour : player.tables.neighbours) {
    // A neighbour's id in the table is also its user id, so it works for friendships and for
    // opening the player.
    if (AreFriends(player, neighbour->_id) == friends) callers.push_back(&OpenOther(player, neighbour->_id));
  }
  return callers;
}

// A neighbour visits: speeds up a cooking, or else greets a clerk.
void Call(Player& player, Player& caller, base::DateTime when) {
  wire::User& who = caller.user.Change();
  // `when` is the planned time of the visit, which can lie before a login already noted; the
  // maximum keeps the login time from going back.
  who._last_login_datetime = std::max(who._last_login_datetime, when);
  for (const wire::UserCooking* cooking : player.cookings.Everything()) {
    // The first cooking that can be sped up ends the visit, so a neighbour never helps with two or
    // also greets a clerk.
    if (SpeedUp(player, cooking->_id, caller.id, when)) return;
  }
  const auto staff = Staff(player);
  if (!staff.empty()) GreetAsVisitor(player, player.chance.Pick(staff)->_user_card_id, caller.id, when);
}

// Each neighbour sends only one friend request ever, and only while no other neighbour's is open.
void AskOnce(Player& player, Player& caller) {
  auto& asked = player.neighbour_calls.Change()._asked;
  if (!asked) asked.clear();
  const bool one_waits = std::ranges::any_of(player.received_requests.Everything(), [&](const auto* row) {
    return IsNeighbour(player.tables, row->_user_id);
  });
  // A neighbour turned away here isn't noted in `asked` and can try again on a later visit. Once
  // noted, it stays so, even if the player declines the request.
  if (one_waits || std::ranges::count(asked, caller.id) ||
      MayAsk(caller, player) != ResponseCode::BaseSuccess)
    return;
  asked.push_back(caller.id);
  AskToBeFriends(caller, player);
}

void AnswerRequests(Player& player) {
  for (const wire::UserFriendRequest* sent : player.sent_requests.Everything()) {
    if (!IsNeighbour(player.tables, sent->_target_user_id)) continue;
    Player& neighbour = OpenOther(player, sent->_target_user_id);
    // The time of the request is read from the neighbour's row. If the wait isn't over or either
    // side has no room, the request stays open and is looked at again next time.
    const auto* got = neighbour.received_requests.Find(&wire::UserReceivedFriendRequest::_user_id, player.id);
    if (got && got->_asked + player.tables.neighbour_accepts <= player.now && HasRoomForFriend(player) &&
        HasRoomForFriend(neighbour))
      BecomeFriends(player, neighbour);
  }
}

}  // namespace

void HearFromNeighbours(Player& player) {
  if (!player.user->_first_tutorial_finished_flag) return;
  // Comes before the visits, so that a neighbour who accepts now already counts as a friend in
  // them.
  AnswerRequests(player);
  const Tables& tables = player.tables;
  if (!player.neighbour_calls.Exists()) {
    // The first time only makes the plan; nobody visits yet. The whole row is replaced, so its id
    // has to be carried over.
    player.neighbour_calls.Change() = {._id = player.neighbour_calls->_id,
                                       ._next_friend = NextCall(player, tables.neighbour_friend),
                                       ._next_stranger = player.now + tables.neighbour_first,
                                       ._next_call = player.now + tables.neighbour_asks};
    return;
  }
  const auto look_in = [&](base::DateTime wire::UserNeighbourCalls::*next, base::Duration pause,
                           bool friends) {
    const base::DateTime when = (*player.neighbour_calls).*next;
    if (when > player.now) return;
    // The next visit is planned from now, so a long absence brings one visit of each sort, not one
    // for each pause missed. This happens before the callers are looked up, so the plan moves on
    // even if there are none.
    player.neighbour_calls.Change().*next = NextCall(player, pause);
    const std::vector<Player*> callers = Callers(player, friends);
    if (callers.empty()) return;
    Player& caller = *player.chance.Pick(callers);
    // The visit is dated to its planned time, not to the moment the player returns.
    Call(player, caller, when);
    if (!friends) AskOnce(player, caller);
  };
  look_in(&wire::UserNeighbourCalls::_next_friend, tables.neighbour_friend, true);
  look_in(&wire::UserNeighbourCalls::_next_stranger, tables.neighbour_stranger, false);
}

}  // namespace server
