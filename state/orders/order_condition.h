#pragma once
// When the next customer of a type may come.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <vector>

#include "base/ticks.h"
#include "state/orders/order.h"
#include "wire/list.h"

namespace wire {
struct UserSpecialCustomerCondition;
struct UserTakeoutCustomerCondition;
struct UserVipCustomerCondition;
}  // namespace wire

namespace state {

// Takeout customers and VIPs come at a set time, special customers once the café has earned enough points.
class OrderCondition {
 public:
  explicit OrderCondition(CustomerType type) : type_(type) {}

  wire::Id<OrderCondition> order_condition_id;
  VisitId arrival_customer_id;  // the visit that is under way; 0 for none
  int arrival_point = 0;
  base::DateTime arrival_time;

  bool IsArrival() const;
  bool IsComing() const { return arrival_customer_id != 0; }
  // The sum stays between zero and the points needed.
  void AddArrivalPoint(int add_point);

  void Update(const wire::UserTakeoutCustomerCondition& condition);
  void Update(const wire::UserSpecialCustomerCondition& condition);
  void Update(const wire::UserVipCustomerCondition& condition);

 private:
  CustomerType type_;
};

using OrderConditions = std::vector<std::shared_ptr<OrderCondition>>;

// Updates the conditions that a reply contains; the others stay unchanged.
template <typename Record>
void UpdateConditions(OrderConditions& conditions, CustomerType type, const wire::List<Record>& records) {
  for (const auto& record : records) {
    auto known = std::ranges::find(conditions, uint64_t{record->_id},
                                   [](const auto& it) { return it->order_condition_id; });
    if (known == conditions.end()) {
      known = conditions.insert(known, std::make_shared<OrderCondition>(type));
    }
    (*known)->Update(*record);
  }
}

}  // namespace state
