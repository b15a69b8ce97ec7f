/*
 * Tells whether a customer's arrival is due, by points for special customers and by the clock for
 * other types. Each UpdateData overload overwrites the ids and the one value that its kind of
 * record carries, points or time, and leaves the other as it was.
 */
#include "state/orders/order_condition_data.h"

#include <algorithm>

#include "state/common/server_time.h"
#include "wire/structures/user_customers.h"
#include "wire/values.h"

namespace state {

using CafeDefine::CustomerType;

bool OrderConditionData::IsArrival() const {
  if (type_ == CustomerType::Special)
    return arrival_point >= wire::ValueDefine::SpecialCustomer::MaxArrivalPoint;
  // Due from the very second of arrival_time onwards.
  return DateTimeNow() >= arrival_time;
}

void OrderConditionData::AddArrivalPoint(int add_point) {
  // Surplus points are dropped: were the maximum 50, 45 plus 20 would give 50, not 65.
  arrival_point =
      std::clamp(arrival_point + add_point, 0, wire::ValueDefine::SpecialCustomer::MaxArrivalPoint);
}

void OrderConditionData::UpdateData(const wire::UserTakeoutCustomerCondition& condition) {
  order_condition_id = uint64_t{condition._id};
  arrival_customer_id = uint64_t{condition._user_arrival_takeout_customer_id};
  arrival_time = condition._next_arrival_datetime;
}

void OrderConditionData::UpdateData(const wire::UserSpecialCustomerCondition& condition) {
  order_condition_id = uint64_t{condition._id};
  arrival_customer_id = uint64_t{condition._user_arrival_special_customer_id};
  // The server's number wins over anything AddArrivalPoint has summed up since the last reply.
  arrival_point = condition._next_arrival_point;
}

void OrderConditionData::UpdateData(const wire::UserVipCustomerCondition& condition) {
  order_condition_id = uint64_t{condition._id};
  arrival_customer_id = uint64_t{condition._user_arrival_vip_customer_id};
  arrival_time = condition._next_arrival_datetime;
}

}  // namespace state
