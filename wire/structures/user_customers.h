#pragma once
// The customers in the player's café, their orders, and help for friends' customers.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// One visit of a takeout customer with its order.
RECORD(UserArrivalTakeoutCustomer) {
  WIRE(Id<struct UserArrivalTakeoutCustomer>, id);
  WIRE(Id<struct TakeoutCustomer>, takeout_customer_id);
  WIRE(int32_t, customer_status);  // CustomerStatus
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, dish_count);
  WIRE(int32_t, order_type);  // TakeoutCustomerOrder
  WIRE(int32_t, order_bonus_coin);
  WIRE(int32_t, order_bonus_exp);
};

// When a takeout customer comes next.
RECORD(UserTakeoutCustomerCondition) {
  WIRE(Id<struct UserTakeoutCustomerCondition>, id);
  WIRE(Id<struct TakeoutCustomer>, takeout_customer_id);
  WIRE(base::DateTime, next_arrival_datetime);
  WIRE(Id<struct UserArrivalTakeoutCustomer>,
       user_arrival_takeout_customer_id);  // the customer in the café now, 0 if none
};

// One visit of a special customer.
RECORD(UserArrivalSpecialCustomer) {
  WIRE(Id<struct UserArrivalSpecialCustomer>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the customer leaves
  WIRE(base::DateTime, close_datetime);
  WIRE(int32_t, customer_status);   // CustomerStatus
  WIRE(bool, help_flag);            // friends have been asked for help
  WIRE(bool, closed_display_flag);  // the player has seen the outcome
};

// One order line of a special customer's visit, with its three steps.
RECORD(UserArrivalSpecialCustomerOrder) {
  WIRE(Id<struct UserArrivalSpecialCustomerOrder>, id);
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);
  WIRE(Id<struct SpecialCustomerOrder>, special_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);
  WIRE(bool, clear_flag_by_step_2);
  WIRE(bool, clear_flag_by_step_3);
  WIRE(bool, clear_flag);  // the whole line is delivered
};

// The player's part in helping a friend's special customer.
RECORD(UserArrivalSpecialCustomerHelp) {
  WIRE(Id<struct UserArrivalSpecialCustomerHelp>, id);
  WIRE(Id<struct User>, target_user_id);                                          // the customer's host
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);  // in the friend's café
  WIRE(int32_t, delivery_count);                                                  // by the player
  WIRE(bool, mvp_flag);  // the player delivered the most
  WIRE(base::DateTime, received_datetime);
};

// How close a special customer is to coming.
RECORD(UserSpecialCustomerCondition) {
  WIRE(Id<struct UserSpecialCustomerCondition>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
  WIRE(int32_t, next_arrival_point);  // gathered towards the next visit
  WIRE(Id<struct UserArrivalSpecialCustomer>,
       user_arrival_special_customer_id);  // the customer in the café now, 0 if none
};

// One visit of a VIP.
RECORD(UserArrivalVipCustomer) {
  WIRE(Id<struct UserArrivalVipCustomer>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the VIP leaves
  WIRE(base::DateTime, close_datetime);
  WIRE(int32_t, customer_status);   // CustomerStatus
  WIRE(bool, help_flag);            // friends have been asked for help
  WIRE(bool, closed_display_flag);  // the player has seen the outcome
};

// One order line of a VIP's visit, with its three steps.
RECORD(UserArrivalVipCustomerOrder) {
  WIRE(Id<struct UserArrivalVipCustomerOrder>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
  WIRE(Id<struct VipCustomerOrder>, vip_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);
  WIRE(bool, clear_flag_by_step_2);
  WIRE(bool, clear_flag_by_step_3);
  WIRE(bool, clear_flag);  // the whole line is delivered
};

// The player's part in helping a friend's VIP.
RECORD(UserArrivalVipCustomerHelp) {
  WIRE(Id<struct UserArrivalVipCustomerHelp>, id);
  WIRE(Id<struct User>, target_user_id);                                  // the customer's host
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);  // in the friend's café
  WIRE(int32_t, delivery_count);                                          // by the player
  WIRE(bool, mvp_flag);                                                   // the player delivered the most
  WIRE(base::DateTime, received_datetime);
};

// When a VIP comes next.
RECORD(UserVipCustomerCondition) {
  WIRE(Id<struct UserVipCustomerCondition>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
  WIRE(base::DateTime, next_arrival_datetime);
  WIRE(Id<struct UserArrivalVipCustomer>,
       user_arrival_vip_customer_id);  // the VIP in the café now, 0 if none
};

}  // namespace wire
