#pragma once
// Special customers and VIPs have records and fields of their own. This gives them common names, so that a
// rule for both is written once, as a template of one of these kinds.
//
// A Customer is somebody who may come, and a Wish is a dish that they order: both are in the tables. A Guest
// is one visit, an Order a dish of that visit, and a Help a friend's part in it. Other… is the same in
// another player's café.

#include "wire/structures/master_customers.h"
#include "wire/structures/others.h"
#include "wire/structures/user_customers.h"
#include "wire/symbols.h"

namespace wire::rules {

struct SpecialGuests {
  static constexpr auto Type = CustomerKind::Special;
  using Customer = SpecialCustomer;
  using Wish = SpecialCustomerOrder;
  using Condition = UserSpecialCustomerCondition;
  using Guest = UserArrivalSpecialCustomer;
  using Order = UserArrivalSpecialCustomerOrder;
  using Help = UserArrivalSpecialCustomerHelp;
  using OtherGuest = OtherArrivalSpecialCustomer;
  using OtherOrder = OtherArrivalSpecialCustomerOrder;
  using OtherHelp = OtherArrivalSpecialCustomerHelp;

  static auto& CustomerOf(auto& record) { return record._special_customer_id; }
  static auto& WishOf(auto& record) { return record._special_customer_order_id; }
  static auto& GuestOf(auto& record) { return record._user_arrival_special_customer_id; }
  static auto& OrderOf(auto& record) { return record._user_arrival_special_customer_order_id; }
  static auto& HelpOf(auto& record) { return record._user_arrival_special_customer_help_id; }
};

struct VipGuests {
  static constexpr auto Type = CustomerKind::Vip;
  using Customer = VipCustomer;
  using Wish = VipCustomerOrder;
  using Condition = UserVipCustomerCondition;
  using Guest = UserArrivalVipCustomer;
  using Order = UserArrivalVipCustomerOrder;
  using Help = UserArrivalVipCustomerHelp;
  using OtherGuest = OtherArrivalVipCustomer;
  using OtherOrder = OtherArrivalVipCustomerOrder;
  using OtherHelp = OtherArrivalVipCustomerHelp;

  static auto& CustomerOf(auto& record) { return record._vip_customer_id; }
  static auto& WishOf(auto& record) { return record._vip_customer_order_id; }
  static auto& GuestOf(auto& record) { return record._user_arrival_vip_customer_id; }
  static auto& OrderOf(auto& record) { return record._user_arrival_vip_customer_order_id; }
  static auto& HelpOf(auto& record) { return record._user_arrival_vip_customer_help_id; }
};

}  // namespace wire::rules
