#pragma once
// Master tables: the café's customers and their orders.

#include "wire/record.h"

namespace wire {

// The look of an ordinary customer.
TABLE(NormalCustomer) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);  // the CharacterAsset that draws the customer
};

// One takeout customer.
TABLE(TakeoutCustomer) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);                // customer name shown with the order
  WIRE(uint64_t, character_asset_id);     // the CharacterAsset that draws the customer
  WIRE(std::string, words);               // the customer's order line
  WIRE(std::string, order_result_words);  // the customer's line when the order is done
  WIRE(int32_t, possession_exp);          // experience that the customer brings
  WIRE(int32_t, cafe_level_min);          // lowest café level at which the customer comes
  WIRE(int32_t, cafe_level_max);          // highest café level at which the customer comes
};

// One special customer.
TABLE(SpecialCustomer) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);                // customer name shown with the order and in present titles
  WIRE(uint64_t, character_asset_id);     // the CharacterAsset that draws the customer
  WIRE(std::string, words);               // the customer's order line
  WIRE(std::string, order_result_words);  // the customer's line when the order is done
  WIRE(int32_t, cafe_level_min);          // lowest café level at which the customer comes
  WIRE(int32_t, cafe_level_max);          // highest café level at which the customer comes
  WIRE(base::Span, return_time);          // how long after arriving the customer returns
};

// One order line of a special customer, with the dish count of each of its three steps.
TABLE(SpecialCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, dish_count_by_step_1);  // dishes of the line in step 1
  WIRE(int32_t, dish_count_by_step_2);  // dishes of the line in step 2
  WIRE(int32_t, dish_count_by_step_3);  // dishes of the line in step 3
};

// One step of a special customer's order, which carries rewards.
TABLE(SpecialCustomerStep) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, special_customer_id);
  WIRE(int32_t, step);  // the step number (1 to 3)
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
  WIRE(std::string, name);                // VIP name shown with the order and in present titles
  WIRE(uint64_t, character_asset_id);     // the CharacterAsset that draws the VIP
  WIRE(std::string, words);               // the VIP's order line
  WIRE(std::string, order_result_words);  // the VIP's line when the order is done
  WIRE(int32_t, cafe_level_min);          // lowest café level at which the VIP comes
  WIRE(int32_t, cafe_level_max);          // highest café level at which the VIP comes
  WIRE(base::Span, return_time);          // how long after arriving the VIP returns
};

// One order line of a VIP, with the dish count of each of its three steps.
TABLE(VipCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, dish_count_by_step_1);  // dishes of the line in step 1
  WIRE(int32_t, dish_count_by_step_2);  // dishes of the line in step 2
  WIRE(int32_t, dish_count_by_step_3);  // dishes of the line in step 3
};

// One step of a VIP's order (rewardable kind 7).
TABLE(VipCustomerStep) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, vip_customer_id);
  WIRE(int32_t, step);  // the step number (1 to 3)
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
  WIRE(int32_t, step);           // the step number
  WIRE(std::string, step_name);  // the step's name, shown with step rewards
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
  WIRE(float, ratio);  // a rate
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
