#pragma once
// The customers in the player's café, their orders, and help for friends' customers.

#include "wire/record.h"

namespace wire {

// One visit of a takeout customer with its order.
RECORD(UserArrivalTakeoutCustomer) {
  WIRE(uint64_t, id);  // the arrival id
  WIRE(uint64_t, takeout_customer_id);
  WIRE(int32_t, customer_status);  // SymbolDefine::CustomerStatus
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, dish_count);        // how many of it
  WIRE(int32_t, order_type);        // SymbolDefine::TakeoutCustomerOrder: 1 normal, 2 random
  WIRE(int32_t, order_bonus_coin);  // coins added on delivery
  WIRE(int32_t, order_bonus_exp);   // café experience added on delivery
};

// When a takeout customer comes next.
RECORD(UserTakeoutCustomerCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, takeout_customer_id);
  WIRE(base::DateTime, next_arrival_datetime);       // when this customer comes next
  WIRE(uint64_t, user_arrival_takeout_customer_id);  // who is in the café now, 0 if nobody
};

// One visit of a special customer.
RECORD(UserArrivalSpecialCustomer) {
  WIRE(uint64_t, id);  // the arrival id
  WIRE(uint64_t, special_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the customer returns
  WIRE(base::DateTime, close_datetime);   // when the order closes
  WIRE(int32_t, customer_status);         // SymbolDefine::CustomerStatus
  WIRE(bool, help_flag);                  // help has been asked of friends for this order
  WIRE(bool, closed_display_flag);        // the closing of the order has been shown to the player
};

// One order line of a special customer's visit, with its three steps.
RECORD(UserArrivalSpecialCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_arrival_special_customer_id);
  WIRE(uint64_t, special_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);  // step 1's dishes are delivered
  WIRE(bool, clear_flag_by_step_2);  // step 2's dishes are delivered
  WIRE(bool, clear_flag_by_step_3);  // step 3's dishes are delivered
  WIRE(bool, clear_flag);            // the whole order line is delivered
};

// The player's part in helping a friend's special customer.
RECORD(UserArrivalSpecialCustomerHelp) {
  WIRE(uint64_t, id);                                // record id of the help
  WIRE(uint64_t, target_user_id);                    // the friend whose special customer asked for help
  WIRE(uint64_t, user_arrival_special_customer_id);  // who is in the café now, 0 if nobody
  WIRE(int32_t, delivery_count);                     // dishes the player delivered to it
  WIRE(bool, mvp_flag);                              // the player delivered the most of all who helped
  WIRE(base::DateTime, received_datetime);           // when the request for help reached the player
};

// How close a special customer is to coming.
RECORD(UserSpecialCustomerCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
  WIRE(int32_t, next_arrival_point);  // arrival points gathered toward the customer's next visit
  WIRE(uint64_t, user_arrival_special_customer_id);  // who is in the café now, 0 if nobody
};

// One visit of a VIP.
RECORD(UserArrivalVipCustomer) {
  WIRE(uint64_t, id);  // the arrival id
  WIRE(uint64_t, vip_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the VIP returns
  WIRE(base::DateTime, close_datetime);   // when the order closes
  WIRE(int32_t, customer_status);         // SymbolDefine::CustomerStatus
  WIRE(bool, help_flag);                  // help has been asked of friends for this order
  WIRE(bool, closed_display_flag);        // the closing of the order has been shown to the player
};

// One order line of a VIP's visit, with its three steps.
RECORD(UserArrivalVipCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, user_arrival_vip_customer_id);
  WIRE(uint64_t, vip_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);  // step 1's dishes are delivered
  WIRE(bool, clear_flag_by_step_2);  // step 2's dishes are delivered
  WIRE(bool, clear_flag_by_step_3);  // step 3's dishes are delivered
  WIRE(bool, clear_flag);            // the whole order line is delivered
};

// The player's part in helping a friend's VIP.
RECORD(UserArrivalVipCustomerHelp) {
  WIRE(uint64_t, id);                            // record id of the help
  WIRE(uint64_t, target_user_id);                // the friend whose VIP asked for help
  WIRE(uint64_t, user_arrival_vip_customer_id);  // the friend's UserArrivalVipCustomer
  WIRE(int32_t, delivery_count);                 // dishes the player delivered to it
  WIRE(bool, mvp_flag);                          // the player delivered the most of all who helped
  WIRE(base::DateTime, received_datetime);       // when the request for help reached the player
};

// When a VIP comes next.
RECORD(UserVipCustomerCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
  WIRE(base::DateTime, next_arrival_datetime);   // when the VIP comes next
  WIRE(uint64_t, user_arrival_vip_customer_id);  // the UserArrivalVipCustomer now in the café, 0 if none
};

}  // namespace wire
