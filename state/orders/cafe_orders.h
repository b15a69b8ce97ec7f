#pragma once
// The customers of the player's café, and their orders.

#include <cstdint>
#include <deque>
#include <memory>
#include <vector>

#include "base/event.h"
#include "state/orders/step_orders.h"

namespace state {

class CafeOrders {
 public:
  // --- ordinary customers ---
  // Prepares the first eight.
  void PrepareNormalOrders();
  // Returns the next one and prepares another. Null if none were prepared.
  std::shared_ptr<NormalOrder> NextNormalOrder();

  // --- customers who represent other players ---
  // Prepares up to ten, in random order: up to five of Friends::GetRandomFriends, the rest strangers.
  void PrepareOtherOrders();
  // Returns the next one and puts them at the end of the line. Null if there are none.
  std::shared_ptr<OtherOrder> NextOtherOrder();

  // --- takeout customers ---
  int takeout_appear_count = 0;  // how many may be in the café at a time
  OrderConditions takeout_conditions;
  const std::vector<std::shared_ptr<TakeoutOrder>>& TakeoutOrders() const { return takeout_; }

  // --- special customers and VIPs ---
  StepOrders<SpecialKind> special;
  StepOrders<VipKind> vip;
  // Null if there is no such visit.
  StepOrderPtr FindStepOrder(CustomerType type, VisitId visit) const;
  // The orders of both kinds in one list:  orders.OfBoth([](const auto& kind) { return kind.AskedHelp(); })
  template <typename List>
  std::vector<StepOrderPtr> OfBoth(List list) const {
    const auto special = list(this->special);
    const auto vip = list(this->vip);
    std::vector<StepOrderPtr> both(special.begin(), special.end());
    both.insert(both.end(), vip.begin(), vip.end());
    return both;
  }
  // The player has looked for friends' orders.
  void SeeCalls();
  // Fires after that, and after every reply about friends' orders; see StepOrders::HasNewCall.
  base::Event<> did_calls_change;
  // Adds points that the café has earned. Special customers come once there are enough.
  void AddArrivalPoint(int add_point);

  // The conditions of takeout customers, special customers or VIPs.
  const OrderConditions& GetCondition(CustomerType type) const;

  // --- replies ---
  template <typename Record>
    requires requires(StepOrders<SpecialKind>& kind, const Record& news) { kind.Update(news); }
  void Update(const Record& news) {
    special.Update(news);
  }
  template <typename Record>
    requires requires(StepOrders<VipKind>& kind, const Record& news) { kind.Update(news); }
  void Update(const Record& news) {
    vip.Update(news);
  }
  void Update(const wire::List<wire::UserTakeoutCustomerCondition>& conditions);
  void Update(const wire::List<wire::UserArrivalTakeoutCustomer>& arrivals);
  void Update(const wire::UserArrivalTakeoutCustomer& arrival);
  // Reads how many customers the café's level allows.
  void UpdateAppearCount();

 private:
  uint64_t next_normal_id_ = 1;
  std::deque<std::shared_ptr<NormalOrder>> normal_;
  std::deque<std::shared_ptr<OtherOrder>> other_;
  std::vector<std::shared_ptr<TakeoutOrder>> takeout_;
};

}  // namespace state
