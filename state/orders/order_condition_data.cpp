#include "state/orders/order_condition_data.h"

#include <algorithm>

#include "state/common/server_time.h"
#include "wire/structures/user_customers.h"
#include "wire/values.h"

namespace game {

using CafeDefine::CustomerType;

bool OrderConditionData::IsArrival() const {
  if (type_ == CustomerType::Special)
    return ArrivalPoint >= wire::ValueDefine::SpecialCustomer::MaxArrivalPoint;
  return DateTimeNow() >= ArrivalTime;
}

void OrderConditionData::AddArrivalPoint(int addPoint) {
  ArrivalPoint = std::clamp(ArrivalPoint + addPoint, 0, wire::ValueDefine::SpecialCustomer::MaxArrivalPoint);
}

void OrderConditionData::UpdateData(const wire::UserTakeoutCustomerCondition& condition) {
  OrderConditionId = uint64_t{condition._id};
  ArrivalCustomerId = uint64_t{condition._user_arrival_takeout_customer_id};
  ArrivalTime = condition._next_arrival_datetime;
}

void OrderConditionData::UpdateData(const wire::UserSpecialCustomerCondition& condition) {
  OrderConditionId = uint64_t{condition._id};
  ArrivalCustomerId = uint64_t{condition._user_arrival_special_customer_id};
  ArrivalPoint = condition._next_arrival_point;
}

void OrderConditionData::UpdateData(const wire::UserVipCustomerCondition& condition) {
  OrderConditionId = uint64_t{condition._id};
  ArrivalCustomerId = uint64_t{condition._user_arrival_vip_customer_id};
  ArrivalTime = condition._next_arrival_datetime;
}

}  // namespace game
