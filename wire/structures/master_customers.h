#pragma once
// Master tables: the café's customers and their orders.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The look of an ordinary customer.
TABLE(NormalCustomer) {
  WIRE(Id<struct NormalCustomer>, id);
  WIRE(Id<struct CharacterAsset>, character_asset_id);
};

// One takeout customer.
TABLE(TakeoutCustomer) {
  WIRE(Id<struct TakeoutCustomer>, id);
  WIRE(std::string, name);
  WIRE(Id<struct CharacterAsset>, character_asset_id);
  WIRE(std::string, words);               // with the order
  WIRE(std::string, order_result_words);  // when it is done
  WIRE(int32_t, possession_exp);
  WIRE(int32_t, cafe_level_min);  // café levels at which the customer comes
  WIRE(int32_t, cafe_level_max);
};

// One special customer.
TABLE(SpecialCustomer) {
  WIRE(Id<struct SpecialCustomer>, id);
  WIRE(std::string, name);
  WIRE(Id<struct CharacterAsset>, character_asset_id);
  WIRE(std::string, words);               // with the order
  WIRE(std::string, order_result_words);  // when it is done
  WIRE(int32_t, cafe_level_min);          // café levels at which the customer comes
  WIRE(int32_t, cafe_level_max);
  WIRE(base::Duration, return_time);  // how long the customer stays
};

// One order line of a special customer, with the dish count of each of its three steps.
TABLE(SpecialCustomerOrder) {
  WIRE(Id<struct SpecialCustomerOrder>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, dish_count_by_step_1);
  WIRE(int32_t, dish_count_by_step_2);
  WIRE(int32_t, dish_count_by_step_3);
};

// One step of a special customer's order, which carries rewards.
TABLE(SpecialCustomerStep) {
  WIRE(Id<struct SpecialCustomerStep>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
  WIRE(int32_t, step);  // 1 to 3
};

// The reward hook for helping a friend's special customer (rewardable kind 4).
TABLE(SpecialCustomerJoinHelp) {
  WIRE(Id<struct SpecialCustomerJoinHelp>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
};

// The reward hook for leading the help on a friend's special customer (rewardable kind 5).
TABLE(SpecialCustomerMvpHelp) {
  WIRE(Id<struct SpecialCustomerMvpHelp>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
};

// One VIP.
TABLE(VipCustomer) {
  WIRE(Id<struct VipCustomer>, id);
  WIRE(std::string, name);
  WIRE(Id<struct CharacterAsset>, character_asset_id);
  WIRE(std::string, words);               // with the order
  WIRE(std::string, order_result_words);  // when it is done
  WIRE(int32_t, cafe_level_min);          // café levels at which the VIP comes
  WIRE(int32_t, cafe_level_max);
  WIRE(base::Duration, return_time);  // how long the VIP stays
};

// One order line of a VIP, with the dish count of each of its three steps.
TABLE(VipCustomerOrder) {
  WIRE(Id<struct VipCustomerOrder>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, dish_count_by_step_1);
  WIRE(int32_t, dish_count_by_step_2);
  WIRE(int32_t, dish_count_by_step_3);
};

// One step of a VIP's order (rewardable kind 7).
TABLE(VipCustomerStep) {
  WIRE(Id<struct VipCustomerStep>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
  WIRE(int32_t, step);  // 1 to 3
};

// The reward hook for helping a friend's VIP (rewardable kind 8).
TABLE(VipCustomerJoinHelp) {
  WIRE(Id<struct VipCustomerJoinHelp>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
};

// The reward hook for leading the help on a friend's VIP (rewardable kind 9).
TABLE(VipCustomerMvpHelp) {
  WIRE(Id<struct VipCustomerMvpHelp>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
};

// The name of an order step, shared by special and VIP customers.
TABLE(Step) {
  WIRE(Id<struct Step>, id);
  WIRE(int32_t, step);
  WIRE(std::string, step_name);
};

RECORD(SpecialCustomerReward) {
  WIRE(Id<struct SpecialCustomerReward>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
  WIRE(int32_t, reward_step);
};

RECORD(SpecialCustomerHelpMvpReward) {
  WIRE(Id<struct SpecialCustomerHelpMvpReward>, id);
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
};

RECORD(SpecialCustomerEventRate) {
  WIRE(Id<struct SpecialCustomerEventRate>, id);
  WIRE(float, ratio);
};

RECORD(VipCustomerReward) {
  WIRE(Id<struct VipCustomerReward>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
  WIRE(int32_t, reward_step);
};

RECORD(VipCustomerHelpMvpReward) {
  WIRE(Id<struct VipCustomerHelpMvpReward>, id);
  WIRE(Id<struct VipCustomer>, vip_customer_id);
};

}  // namespace wire
