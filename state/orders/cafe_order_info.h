#pragma once
// Who comes to the player's café, and what they want.

#include <deque>
#include <memory>
#include <utility>
#include <vector>

#include "base/event.h"
#include "state/orders/step_orders.h"

namespace state {

class CafeOrderInfo {
 public:
  // --- ordinary guests ---
  // Prepares the first eight.
  void CreateNormalOrderList();
  // The next one; another is prepared for it. Null if none were prepared.
  std::shared_ptr<NormalOrderData> GetNormalOrder();

  // --- guests who stand for other players ---
  // Prepares up to five friends and fills up with others to ten; the same ones always come in the same order.
  void CreateOtherOrderList();
  // The next one, who then comes round again. Null if there are none.
  std::shared_ptr<OtherOrderData> GetOtherOrder();

  // --- takeout guests ---
  int takeout_appear_count = 0;  // how many may be there at a time
  OrderConditions takeout_conditions;
  const std::vector<std::shared_ptr<TakeoutOrderData>>& GetTakeoutOrderList() const { return takeout_; }

  // --- special guests and VIPs ---
  StepOrders<SpecialKind> special;
  StepOrders<VipKind> vip;
  // Null if there is no such visit.
  StepOrderPtr GetStepOrder(CafeDefine::CustomerType type, VisitId visit) const;
  // Those of both kinds:  orders.OfBoth([](const auto& kind) { return kind.AskedHelp(); })
  template <typename List>
  std::vector<StepOrderPtr> OfBoth(List list) const {
    const auto special = list(this->special);
    const auto vip = list(this->vip);
    std::vector<StepOrderPtr> both(special.begin(), special.end());
    both.insert(both.end(), vip.begin(), vip.end());
    return both;
  }
  // After every reply about friends' orders; see StepOrders::HasOpenCall.
  base::Event<> did_calls_change;
  // The café has earned so much: special guests come the sooner.
  void AddArrivalPoint(int add_point);

  // The conditions of takeout guests, special guests or VIPs.
  const OrderConditions& GetCondition(CafeDefine::CustomerType type) const;

  // --- replies ---
  template <typename Record>
    requires requires(StepOrders<SpecialKind>& kind, const Record& news) { kind.UpdateData(news); }
  void UpdateData(const Record& news) {
    special.UpdateData(news);
  }
  template <typename Record>
    requires requires(StepOrders<VipKind>& kind, const Record& news) { kind.UpdateData(news); }
  void UpdateData(const Record& news) {
    vip.UpdateData(news);
  }
  void UpdateData(const wire::List<wire::UserTakeoutCustomerCondition>& conditions);
  void UpdateData(const wire::List<wire::UserArrivalTakeoutCustomer>& arrivals);
  void UpdateData(const wire::UserArrivalTakeoutCustomer& arrival);
  // How many guests the café's level allows.
  void UpdateAppearCount();

 private:
  uint64_t next_normal_id_ = 1;
  std::deque<std::shared_ptr<NormalOrderData>> normal_;
  std::deque<std::shared_ptr<OtherOrderData>> other_;
  std::vector<std::shared_ptr<TakeoutOrderData>> takeout_;
};

}  // namespace state
