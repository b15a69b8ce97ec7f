#pragma once
// The record types of special customers and of VIPs. Everything else is the same for both.

#include "state/cafe/cafe_kinds.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/others.h"
#include "wire/structures/user_customers.h"

namespace state {

struct SpecialKind {
  static constexpr CustomerType kType = CustomerType::Special;
  using Customer = wire::SpecialCustomer;
  using MasterOrder = wire::SpecialCustomerOrder;
  using Condition = wire::UserSpecialCustomerCondition;
  using Arrival = wire::UserArrivalSpecialCustomer;
  using Order = wire::UserArrivalSpecialCustomerOrder;
  using Help = wire::UserArrivalSpecialCustomerHelp;
  using OtherArrival = wire::OtherArrivalSpecialCustomer;
  using OtherOrder = wire::OtherArrivalSpecialCustomerOrder;

  static uint64_t CustomerOf(const auto& record) { return record._special_customer_id; }
  static uint64_t ArrivalOf(const auto& record) { return record._user_arrival_special_customer_id; }
  static uint64_t MasterOrderOf(const auto& record) { return record._special_customer_order_id; }
};

struct VipKind {
  static constexpr CustomerType kType = CustomerType::Vip;
  using Customer = wire::VipCustomer;
  using MasterOrder = wire::VipCustomerOrder;
  using Condition = wire::UserVipCustomerCondition;
  using Arrival = wire::UserArrivalVipCustomer;
  using Order = wire::UserArrivalVipCustomerOrder;
  using Help = wire::UserArrivalVipCustomerHelp;
  using OtherArrival = wire::OtherArrivalVipCustomer;
  using OtherOrder = wire::OtherArrivalVipCustomerOrder;

  static uint64_t CustomerOf(const auto& record) { return record._vip_customer_id; }
  static uint64_t ArrivalOf(const auto& record) { return record._user_arrival_vip_customer_id; }
  static uint64_t MasterOrderOf(const auto& record) { return record._vip_customer_order_id; }
};

}  // namespace state
