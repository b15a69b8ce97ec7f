#pragma once
// Master tables: the café's customers and their orders.

#include "wire/record.h"

namespace wire {

// The look of an ordinary customer.
TABLE(NormalCustomer) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);
};

// One takeout customer.
TABLE(TakeoutCustomer) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);
  WIRE(uint64_t, character_asset_id);
  WIRE(std::string, words);               // with the order
  WIRE(std::string, order_result_words);  // when it is done
  WIRE(int32_t, possession_exp);
  WIRE(int32_t, cafe_level_min);  // café levels at which the customer comes
  WIRE(int32_t, cafe_level_max);
};

// One special customer.
TABLE(SpecialCustomer) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);
  WIRE(uint64_t, character_asset_id);
  WIRE(std::string, words);               // with the order
  WIRE(std::string, order_result_words);  // when it is done
  WIRE(int32_t, cafe_level_min);          // café levels at which the customer comes
  WIRE(int32_t, cafe_level_max);
  WIRE(base::Span, return_time);  // after arriving the customer stays so long
};

// One order line of a special customer, with the dish count of each of its three steps.
TABLE(SpecialCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, dish_count_by_step_1);
  WIRE(int32_t, dish_count_by_step_2);
  WIRE(int32_t, dish_count_by_step_3);
};

// One step of a special customer's order, which carries rewards.
TABLE(SpecialCustomerStep) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
  WIRE(int32_t, step);  // 1 to 3
};

// The reward hook for helping a friend's special customer (rewardable kind 4).
TABLE(SpecialCustomerJoinHelp) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
};

// The reward hook for leading the help on a friend's special customer (rewardable kind 5).
TABLE(SpecialCustomerMvpHelp) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
};

// One VIP.
TABLE(VipCustomer) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);
  WIRE(uint64_t, character_asset_id);
  WIRE(std::string, words);               // with the order
  WIRE(std::string, order_result_words);  // when it is done
  WIRE(int32_t, cafe_level_min);          // café levels at which the VIP comes
  WIRE(int32_t, cafe_level_max);
  WIRE(base::Span, return_time);  // after arriving the VIP stays so long
};

// One order line of a VIP, with the dish count of each of its three steps.
TABLE(VipCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, dish_count_by_step_1);
  WIRE(int32_t, dish_count_by_step_2);
  WIRE(int32_t, dish_count_by_step_3);
};

// One step of a VIP's order (rewardable kind 7).
TABLE(VipCustomerStep) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
  WIRE(int32_t, step);  // 1 to 3
};

// The reward hook for helping a friend's VIP (rewardable kind 8).
TABLE(VipCustomerJoinHelp) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
};

// The reward hook for leading the help on a friend's VIP (rewardable kind 9).
TABLE(VipCustomerMvpHelp) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
};

// The name of an order step, shared by special and VIP customers.
TABLE(Step) {
  WIRE(uint64_t, id);
  WIRE(int32_t, step);
  WIRE(std::string, step_name);
};

RECORD(SpecialCustomerReward) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
  WIRE(int32_t, reward_step);
};

RECORD(SpecialCustomerHelpMvpReward) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
};

RECORD(SpecialCustomerEventRate) {
  WIRE(uint64_t, id);
  WIRE(float, ratio);
};

RECORD(VipCustomerReward) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
  WIRE(int32_t, reward_step);
};

RECORD(VipCustomerHelpMvpReward) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
};

}  // namespace wire
