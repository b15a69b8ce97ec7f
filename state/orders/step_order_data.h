#pragma once
// The orders of special guests and VIPs: up to three dishes, each delivered in three steps.

#include <array>
#include <functional>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/common/now_max_struct.h"
#include "state/orders/order_data.h"
#include "state/orders/order_kinds.h"
#include "wire/list.h"

namespace wire {
struct User;
}

namespace state {

using wire::SymbolDefine::CustomerStatus;

// One dish of an order. A step is delivered as a whole or not at all.
struct OrderDetail {
  wire::Id<OrderDetail> order_id;  // by which requests name it
  wire::Id<wire::Dish> dish_id;
  std::array<NowMaxStruct, 3> steps;  // dishes delivered and wanted

  int GetClearCount() const;  // steps delivered
  NowMaxStruct Total() const;
};

// What special guests and VIPs, the player's own and those whom the player helps, have in common. The server
// decides; this follows it.
class StepOrder : public OrderBase {
 public:
  wire::Id<struct StepCustomer> customer_id;  // its SpecialCustomer or VipCustomer row
  std::string customer_name;
  std::string order_message;  // what the guest says when ordering, and when all is there
  std::string clear_message;
  bool is_help = false;                 // friends were asked for help
  bool is_closed = false;               // the player has seen how it ended
  wire::Id<wire::User> target_user_id;  // whose guest it is; 0 for the player's own
  std::string target_user_name;
  wire::Id<struct StepHelp> help_id;  // of a friend's: the player's part in it
  bool has_helped = false;            // the same: he has brought some of its dishes
  base::DateTime close_time;
  // A received guest who found no chair and waits outside.
  bool is_outside = false;
  // The player has seen the guest go: nobody comes for this order any more.
  bool has_left = false;

  // The guest's figure leaves on these calls: the order is complete, or was given up. Null while there is
  // none.
  std::function<void()> did_cleared;
  std::function<void()> did_canceled;

  bool IsVip() const { return type == CafeDefine::CustomerType::Vip; }
  bool IsOwn() const { return target_user_id == 0; }

  // --- the visit ---
  // The player has taken the order.
  virtual bool IsTaken() const { return status_ == CustomerStatus::Received; }
  bool IsClear() const { return status_ == CustomerStatus::Clear; }
  // The guest has left, or would have.
  bool IsExpired() const;
  // Until the guest leaves, never below zero.
  base::Span RestTime() const;
  // Seconds until half an hour before that; 0 if it is nearer.
  int64_t SecondsToNotice() const;

  // --- the dishes ---
  // At most three, each of another kind.
  const std::vector<OrderDetail>& Details() const { return details_; }
  bool IsAnyStepDelivered() const;  // some step is delivered
  bool IsAllComplete() const;       // all are

 protected:
  using OrderBase::OrderBase;

  base::DateTime return_time_;
  CustomerStatus status_ = CustomerStatus::Coming;
  std::vector<OrderDetail> details_;
};
using StepOrderPtr = std::shared_ptr<StepOrder>;

// An order of the player's own café.
template <typename Kind>
class StepOrderData : public StepOrder {
 public:
  StepOrderData() : StepOrder(0, Kind::kType) {}

  void UpdateCustomerData(const typename Kind::Arrival& arrival);
  // Of the dishes of this visit; those that aren't named stay as they are.
  void UpdateOrderData(const std::vector<const typename Kind::Order*>& orders) { Merge(orders); }

 protected:
  void SetCustomer(uint64_t customer_id);
  template <typename Order>
  void Merge(const std::vector<const Order*>& orders);
};

// An order of another player's café, which the player may help with.
template <typename Kind>
class HelpStepOrderData : public StepOrderData<Kind> {
 public:
  using List = std::vector<std::shared_ptr<HelpStepOrderData>>;

  // `user_name` is the other player's name, where it is shown.
  HelpStepOrderData(const typename Kind::Help& help, const typename Kind::OtherArrival& arrival,
                    std::string user_name);

  // Puts the records of a reply together. What lacks its guest or its dishes is left out; if the players are
  // given too, also what lacks its owner.
  static List FromReply(const wire::List<typename Kind::Help>& helps,
                        const wire::List<typename Kind::OtherArrival>& arrivals,
                        const wire::List<typename Kind::OtherOrder>& orders,
                        const wire::List<wire::Other>* players = nullptr);

  bool is_answered = false;  // the player has brought something

  // The guest is there; help orders aren't taken.
  bool IsTaken() const override;
  void UpdateOrderData(const std::vector<const typename Kind::OtherOrder*>& orders) { this->Merge(orders); }
  // Takes over what is heard of the same visit later. Null: nothing any more, so it is over.
  void Follow(const HelpStepOrderData* news);
};

using SpecialOrderData = StepOrderData<SpecialKind>;
using VipOrderData = StepOrderData<VipKind>;
using HelpSpecialOrderData = HelpStepOrderData<SpecialKind>;
using HelpVipOrderData = HelpStepOrderData<VipKind>;

}  // namespace state
