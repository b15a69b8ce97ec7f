// Neighbours help with orders and ask for help.

#include <algorithm>
#include <cstdint>
#include <vector>

#include "server/rules/neighbours.h"
#include "server/rules/order_book.h"
#include "server/rules/others.h"

namespace server {
namespace {

// Neighbours deliver the smallest steps, one after the other, but never the last one. `is_leaving` chooses
// between the guests whose time is up and the others.
template <typename Kind>
void Bring(Player& player, bool is_leaving) {
  OrderBook<Kind> book(player);
  const auto called = Kind::Guests(player).Where([&](const auto& guest) {
    return IsHere(guest) && guest._help_flag && (guest._return_datetime <= player.now) == is_leaving;
  });
  for (const auto* guest : called) {
    const base::DateTime until = std::min(player.now, guest->_return_datetime);
    const auto* call = player.order_calls.Find(&wire::UserOrderCall::_guest_id, uint64_t{guest->_id});
    auto hands = book.Helpers(guest->_id);
    std::erase_if(hands, [&](const auto& helper) { return !IsNeighbour(player.tables, helper.who->id); });
    if (!call || hands.empty()) continue;
    int32_t brought = 0;
    for (const auto& hand : hands) brought += hand.part->_delivery_count;
    for (; brought < player.tables.neighbour_steps; ++brought) {
      const base::Duration since{player.tables.neighbour_brings.ticks * (brought + 1)};
      const auto open = book.OpenSteps(guest->_id);
      if (call->_called + since > until || open.size() < 2) break;
      book.Serve(*player.chance.Pick(hands).who, *std::ranges::min_element(open, {}, &OpenStep::count));
    }
  }
}

// True if the neighbour is already waiting for the player's help.
bool HasCalled(const Player& neighbour, const Player& player) {
  return std::ranges::any_of(neighbour.special_guests.Everything(), [&](const auto* guest) {
    if (!IsHere(*guest) || guest->_return_datetime <= player.now) return false;
    const auto* call = neighbour.order_calls.Find(&wire::UserOrderCall::_guest_id, uint64_t{guest->_id});
    return call && std::ranges::count(call->_asked, player.id) > 0;
  });
}

// Gives the neighbour a guest whom the player could serve, too, with the first step delivered, and calls the
// player for help.
void CallForHelp(Player& player, Player& neighbour) {
  OrderBook<SpecialGuests> book(neighbour);
  std::vector<const wire::SpecialCustomer*> people;
  for (const auto& person : player.tables.special_customers) {
    if (person->_cafe_level_min <= player.user->_lv && player.user->_lv <= person->_cafe_level_max)
      people.push_back(person.get());
  }
  if (people.empty()) return;
  const wire::SpecialCustomer& person = *player.chance.Pick(people);
  SeeOffGuests(neighbour);
  book.ForgetOldVisits();
  const auto& guest = neighbour.special_guests.Add(
      {._special_customer_id = person._id, ._return_datetime = player.now + person._return_time});
  book.Take(guest);
  book.Serve(neighbour, book.OpenSteps(guest._id).front());
  book.Call(guest, {&player});
}

}  // namespace

void HelpBeforeGuestsLeave(Player& player) {
  Bring<SpecialGuests>(player, true);
  Bring<VipGuests>(player, true);
}

void HelpFromNeighbours(Player& player) {
  Bring<SpecialGuests>(player, false);
  Bring<VipGuests>(player, false);

  if (!player.neighbour_calls.Exists() || player.neighbour_calls->_next_call > player.now) return;
  player.neighbour_calls.Change()._next_call =
      player.now + player.chance.Around(player.tables.neighbour_asks);
  std::vector<Player*> free;
  for (const wire::UserFriend* row : player.friends.Everything()) {
    if (!IsNeighbour(player.tables, row->_friend_user_id)) continue;
    Player& other = OpenOther(player, row->_friend_user_id);
    if (!HasCalled(other, player)) free.push_back(&other);
  }
  if (!free.empty()) CallForHelp(player, *player.chance.Pick(free));
}

}  // namespace server
