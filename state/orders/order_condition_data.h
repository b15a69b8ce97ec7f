#pragma once
// When the next guest of a kind may come.

#include <algorithm>
#include <memory>
#include <vector>

#include "base/ticks.h"
#include "state/orders/order_data.h"
#include "wire/list.h"

namespace wire {
struct UserSpecialCustomerCondition;
struct UserTakeoutCustomerCondition;
struct UserVipCustomerCondition;
}  // namespace wire

namespace state {

// Takeout guests and VIPs come at a time, special guests once the café has earned enough points.
class OrderConditionData {
 public:
  explicit OrderConditionData(CafeDefine::CustomerType type) : type_(type) {}

  wire::Id<OrderConditionData> order_condition_id;
  VisitId arrival_customer_id;  // who was already sent; 0 for nobody
  int arrival_point = 0;
  base::DateTime arrival_time;

  bool IsArrival() const;
  bool IsComing() const { return arrival_customer_id != 0; }
  // Never over what is needed, nor below zero.
  void AddArrivalPoint(int add_point);

  void UpdateData(const wire::UserTakeoutCustomerCondition& condition);
  void UpdateData(const wire::UserSpecialCustomerCondition& condition);
  void UpdateData(const wire::UserVipCustomerCondition& condition);

 private:
  CafeDefine::CustomerType type_;
};

using OrderConditions = std::vector<std::shared_ptr<OrderConditionData>>;

// Takes over what a reply says of some conditions; the others stay as they are.
template <typename Record>
void UpdateConditions(OrderConditions& conditions, CafeDefine::CustomerType type,
                      const wire::List<Record>& records) {
  for (const auto& record : records) {
    auto known = std::ranges::find(conditions, uint64_t{record->_id},
                                   [](const auto& it) { return it->order_condition_id; });
    if (known == conditions.end()) {
      known = conditions.insert(known, std::make_shared<OrderConditionData>(type));
    }
    (*known)->UpdateData(*record);
  }
}

}  // namespace state
