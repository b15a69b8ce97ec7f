#pragma once
// Orders of special guests and VIPs: up to three dishes, each in three steps.

#include <cstdint>
#include <vector>

#include "server/rules/deliveries.h"
#include "server/rules/guests.h"

namespace server {

// A step that hasn't been delivered yet.
struct OpenStep {
  uint64_t order = 0;  // id of its row
  int32_t step = 0;    // 1 to 3
  int32_t count = 0;   // dishes
};

// The result of a delivery.
struct Progress {
  bool step_done = false, all_done = false;
  bool uptension_begins = false;
};
struct Delivered : Progress {
  Earned worth, bonus;
  EventPoints points;
};

// Writes the result of a delivery and the remaining stock to its reply.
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

// The orders of one café. `Kind` is SpecialGuests or VipGuests. Friends can be called for help; each of them
// then has a row that counts the dishes they bring.
template <typename Kind>
class OrderBook {
 public:
  using Guest = typename Kind::Guest;
  using Order = typename Kind::Order;
  using Help = typename Kind::Help;

  explicit OrderBook(Player& owner) : owner_(owner) {}

  // Refuse if there is no such guest. GetHere also refuses if the visit is over.
  const Guest& Get(wire::Id<Guest> guest) const;
  const Guest& GetHere(wire::Id<Guest> guest) const;
  // One row for each dish.
  std::vector<const Order*> OrdersOf(wire::Id<Guest> guest) const;
  std::vector<OpenStep> OpenSteps(wire::Id<Guest> guest) const;

  // Accepts the guest's order and creates its rows.
  void Take(const Guest& guest);
  // `by` (the owner or a friend) delivers a step from their stock and is paid for it. Dishes for VIPs also
  // earn event points.
  Delivered Deliver(Player& by, wire::Id<Order> order, int32_t step);
  // Marks the step as delivered. When all dishes of a step are there, the owner gets its rewards; when the
  // order is complete, the owner gets those of the order, the friends who helped are rewarded, and the visit
  // ends.
  Progress Serve(Player& by, const OpenStep& step);
  void EndVisit(const Guest& guest, CustomerStatus how);
  // Deletes the oldest finished visits.
  void ForgetOldVisits();

  // Calls all friends for help, or only the given ones.
  void CallFriends(const Guest& guest);
  void Call(const Guest& guest, const std::vector<Player*>& friends);
  struct Helper {
    Player* who;
    const Help* part;
  };
  // The friends who were called and haven't declined.
  std::vector<Helper> Helpers(wire::Id<Guest> guest) const;

 private:
  void ThankFriends(const Guest& guest);

  Player& owner_;
};

}  // namespace server
