#pragma once
// The orders of special guests or VIPs: up to three dishes, and of each a number in three steps.

#include <vector>

#include "server/rules/deliveries.h"
#include "server/rules/guests.h"

namespace server {

// What can still be brought to a guest.
struct OpenStep {
  uint64_t order = 0;  // its row
  int32_t step = 0;    // 1 to 3
  int32_t count = 0;   // dishes
};

// What came of bringing it.
struct Progress {
  bool step_done = false, all_done = false;
  bool uptension_begins = false;
};
struct Delivered : Progress {
  Earned worth, bonus;
  EventPoints points;
};

// Into the reply of a delivery: what it brought, and what is left in stock.
template <typename Reply>
void TellPay(Player& player, const Delivered& delivered, Reply& reply) {
  if constexpr (requires { reply._base_event_point; }) {
    reply._user_event_point_list = player.event_points.Changed();
    reply._base_event_point = delivered.points.base;
    reply._bonus_event_point = delivered.points.bonus;
  }
  reply._user_dish_list = player.dishes.Changed();
  reply._base_coin = delivered.worth.coins;
  reply._base_exp = delivered.worth.exp;
  reply._bonus_coin = delivered.bonus.coins;
  reply._bonus_exp = delivered.bonus.exp;
  reply._step_reward = delivered.step_done;
  reply._uptension_period_datetime = player.uptension->_effect_period_datetime;
}

// Those of one café. `Kind` is SpecialGuests or VipGuests. Friends may be called for help: each of them then
// has a row, which counts what he brings.
template <typename Kind>
class OrderBook {
 public:
  using Guest = typename Kind::Guest;
  using Order = typename Kind::Order;
  using Help = typename Kind::Help;

  explicit OrderBook(Player& owner) : owner_(owner) {}

  // Refuses if there is no such guest; the second also if the visit is over.
  const Guest& Find(wire::Id<Guest> guest) const;
  const Guest& FindHere(wire::Id<Guest> guest) const;
  // A row for each dish.
  std::vector<const Order*> OrdersOf(wire::Id<Guest> guest) const;
  std::vector<OpenStep> OpenSteps(wire::Id<Guest> guest) const;

  // The owner takes the order, and its rows are there.
  void Take(const Guest& guest);
  // `by`, the owner or a friend, brings a step out of his stock, and is paid for it. Dishes for VIPs also
  // count in the running festival.
  Delivered Deliver(Player& by, wire::Id<Order> order, int32_t step);
  // The step is on the table. The last dish of a step sends the owner its rewards; the last of all sends
  // those of the order, thanks the friends who helped, and ends the visit.
  Progress Serve(Player& by, const OpenStep& step);
  void EndVisit(const Guest& guest, CustomerStatus how);
  // Forgets the oldest visits that are over.
  void ForgetOldVisits();

  // All friends hear of it, or only these.
  void CallFriends(const Guest& guest);
  void Call(const Guest& guest, const std::vector<Player*>& friends);
  struct Helper {
    Player* who;
    const Help* part;
  };
  // Who was called and hasn't declined.
  std::vector<Helper> Helpers(wire::Id<Guest> guest) const;

 private:
  void ThankFriends(const Guest& guest);

  Player& owner_;
};

}  // namespace server
