/*
 * Decides whether the next customer of a type is due and takes over the server's state for it.
 * Special customers depend on arrival_point, the other types on arrival_time, and each Update
 * overload fills the field its type is judged by. The record passed in must therefore fit the type
 * given at construction.
 */
#include "state/orders/order_condition.h"

#include <algorithm>

#include "state/common/server_time.h"
#include "wire/structures/user_customers.h"
#include "wire/values.h"

namespace state {

bool OrderCondition::IsArrival() const {
  if (type_ == CustomerType::Special) return arrival_point >= wire::values::SpecialCustomer::MaxArrivalPoint;
  // The exact moment counts as arrived.
  return DateTimeNow() >= arrival_time;
}

void OrderCondition::AddArrivalPoint(int add_point) {
  // With a maximum of 100, 95 plus 10 would stop at 100, and 5 minus 10 at 0.
  arrival_point = std::clamp(arrival_point + add_point, 0, wire::values::SpecialCustomer::MaxArrivalPoint);
}

void OrderCondition::Update(const wire::UserTakeoutCustomerCondition& condition) {
  order_condition_id = uint64_t{condition._id};
  arrival_customer_id = uint64_t{condition._user_arrival_takeout_customer_id};
  arrival_time = condition._next_arrival_datetime;
}

void OrderCondition::Update(const wire::UserSpecialCustomerCondition& condition) {
  order_condition_id = uint64_t{condition._id};
  arrival_customer_id = uint64_t{condition._user_arrival_special_customer_id};
  // Replaces the points added locally with the server's sum.
  arrival_point = condition._next_arrival_point;
}

void OrderCondition::Update(const wire::UserVipCustomerCondition& condition) {
  order_condition_id = uint64_t{condition._id};
  arrival_customer_id = uint64_t{condition._user_arrival_vip_customer_id};
  arrival_time = condition._next_arrival_datetime;
}

}  // namespace state
