#pragma once
// The orders of special customers and VIPs: up to three dishes, each delivered in three steps.

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/common/tally.h"
#include "state/orders/order.h"
#include "state/orders/order_kinds.h"
#include "wire/list.h"

namespace wire {
struct User;
}

namespace state {

using wire::CustomerStatus;

// One dish of an order. A step is delivered as a whole or not at all.
struct OrderedDish {
  wire::Id<OrderedDish> order_id;  // names it in requests
  wire::Id<wire::Dish> dish_id;
  std::array<Tally, 3> steps;  // dishes delivered and wanted

  int GetClearCount() const;  // steps delivered
  Tally Total() const;
};

// What all orders of special customers and VIPs have in common, in the player's café and in friends' cafés.
// It mirrors the server's state.
class StepOrder : public OrderBase {
 public:
  wire::Id<struct StepCustomer> customer_id;  // its SpecialCustomer or VipCustomer row
  std::string customer_name;
  std::string order_message;  // said by the customer when ordering, and when all is there
  std::string clear_message;
  bool is_help = false;                 // friends were asked for help
  bool is_closed = false;               // the player has seen how it ended
  wire::Id<wire::User> target_user_id;  // the owner of the café; 0 for the player's own
  std::string target_user_name;
  wire::Id<struct StepHelp> help_id;  // for a friend's order: the record of the player's help
  bool has_helped = false;            // for a friend's order: the player has delivered some dishes
  base::DateTime close_time;
  // The order is taken, but there is no free chair: the customer waits outside.
  bool is_outside = false;
  // The player has seen the customer leave. No figure comes for this order any more.
  bool has_left = false;

  bool IsVip() const { return type == CustomerType::Vip; }
  bool IsOwn() const { return target_user_id == 0; }

  // --- the visit ---
  // The player has taken the order.
  virtual bool IsTaken() const { return status_ == CustomerStatus::Received; }
  bool IsClear() const { return status_ == CustomerStatus::Clear; }
  // The customer has left, or their time is over.
  bool IsExpired() const;
  // Time until the customer leaves; never negative.
  base::Duration RestTime() const;
  // The player is reminded of customers this long before they leave.
  static constexpr base::Duration kNoticeBefore = base::Duration::WholeSeconds(1800);
  // Seconds until the reminder; 0 if it is too late for one.
  int64_t SecondsToNotice() const;

  // --- the dishes ---
  // At most three, all different.
  const std::vector<OrderedDish>& Dishes() const { return dishes_; }
  bool IsAnyStepDelivered() const;
  bool IsAllComplete() const;

 protected:
  using OrderBase::OrderBase;

  base::DateTime return_time_;
  CustomerStatus status_ = CustomerStatus::Coming;
  std::vector<OrderedDish> dishes_;
};
using StepOrderPtr = std::shared_ptr<StepOrder>;

// An order of the player's own café.
template <typename Kind>
class StepOrderOf : public StepOrder {
 public:
  StepOrderOf() : StepOrder(0, Kind::kType) {}

  void UpdateCustomer(const typename Kind::Guest& arrival);
  // Updates the dishes of this visit. Those that aren't named stay unchanged.
  void UpdateOrders(const std::vector<const typename Kind::Order*>& orders) { Merge(orders); }

 protected:
  void SetCustomer(wire::Id<typename Kind::Customer> id);
  template <typename Order>
  void Merge(const std::vector<const Order*>& orders);
};

// An order of another player's café, which the player may help with.
template <typename Kind>
class HelpOrderOf : public StepOrderOf<Kind> {
 public:
  using List = std::vector<std::shared_ptr<HelpOrderOf>>;

  // `user_name` is the other player's name, where it is shown.
  HelpOrderOf(const typename Kind::Help& help, const typename Kind::OtherGuest& arrival,
              std::string user_name);

  // Combines the records of a reply. Skips orders without a customer or without dishes and, if `players` is
  // given, those without an owner.
  static List FromReply(const wire::List<typename Kind::Help>& helps,
                        const wire::List<typename Kind::OtherGuest>& arrivals,
                        const wire::List<typename Kind::OtherOrder>& orders,
                        const wire::List<wire::Other>* players = nullptr);

  bool is_seen = false;  // the player has seen it in the list of orders

  // True if the customer is there: the player doesn't take these orders.
  bool IsTaken() const override;
  void UpdateOrders(const std::vector<const typename Kind::OtherOrder*>& orders) { this->Merge(orders); }
  // Updates this from a later record of the same visit. Null means that the visit is over.
  void Follow(const HelpOrderOf* news);
};

using SpecialOrder = StepOrderOf<SpecialKind>;
using VipOrder = StepOrderOf<VipKind>;
using HelpSpecialOrder = HelpOrderOf<SpecialKind>;
using HelpVipOrder = HelpOrderOf<VipKind>;

}  // namespace state
