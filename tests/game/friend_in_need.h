#pragma once
// Adds a friend who needs help.

#include <cstdint>

#include "server/rules/order_book.h"
#include "server/rules/others.h"

namespace game {

// Adds a friend whose special customer wants more than the friend can cook alone.
inline void AddFriendInNeed(server::Player& player, uint64_t id) {
  server::Player& other = server::OpenOther(player, id);
  player.friends.Add({._friend_user_id = id});
  other.friends.Add({._friend_user_id = player.id});
  server::OrderBook<server::SpecialGuests> book(other);
  const auto& customer = other.special_guests.Add(
      {._special_customer_id = 1, ._return_datetime = player.now + base::Duration::WholeSeconds(3600)});
  book.Take(customer);
  book.CallFriends(customer);
}

}  // namespace game
