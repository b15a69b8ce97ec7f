/*
 * Lets the same templates work for each kind of guest by giving the differing tables, rows and
 * fields common names. A template takes one of these types as its parameter, so the choice is made
 * at compile time and no object is needed. Takeout guests have neither steps nor helps here, so
 * code that uses those names compiles only for the other two.
 */
#pragma once
// Where the records of the three kinds of guests (customers with orders) are.

#include "server/store/player.h"
#include "wire/rules/guest_kinds.h"

namespace server {

struct TakeoutGuests {
  using Customer = wire::TakeoutCustomer;
  using Condition = wire::UserTakeoutCustomerCondition;
  using Guest = wire::UserArrivalTakeoutCustomer;

  static const Table<Customer>& Customers(const Tables& tables) { return tables.takeout_customers; }
  // The type of the player is deduced: a const player gives rows that can only be read, any other
  // gives rows that can be changed. One function thus serves both uses.
  static auto& Conditions(auto& player) { return player.takeout_conditions; }
  static auto& Guests(auto& player) { return player.takeout_guests; }

  // Conditions and visits name the customer in a field of the same name, so this works for both
  // records.
  static auto& CustomerOf(auto& record) { return record._takeout_customer_id; }
  static auto& GuestOf(auto& record) { return record._user_arrival_takeout_customer_id; }
};

// Their orders have three steps.
struct SpecialGuests : wire::rules::SpecialGuests {
  // CustomerOf and GuestOf aren't defined here but come from the base, as do the types of the
  // records.
  static constexpr auto Reward = wire::PresentRewardable::SpecialCustomers;
  static constexpr auto StepReward = wire::PresentRewardable::SpecialCustomerSteps;
  static constexpr auto JoinReward = wire::PresentRewardable::SpecialCustomerJoinHelps;
  static constexpr auto MvpReward = wire::PresentRewardable::SpecialCustomerMvpHelps;
  static constexpr auto HelpFootprint = wire::FootprintKind::SpecialCustomerHelp;

  static const Table<Customer>& Customers(const Tables& tables) { return tables.special_customers; }
  static const Table<Wish>& Wishes(const Tables& tables) { return tables.special_orders; }
  static const auto& Steps(const Tables& tables) { return tables.special_steps; }
  static auto& Conditions(auto& player) { return player.special_conditions; }
  static auto& Guests(auto& player) { return player.special_guests; }
  static auto& Orders(auto& player) { return player.special_orders; }
  static auto& Helps(auto& player) { return player.special_helps; }
  // A pointer to the field, not a function, so that it can be given to a search for the helps of
  // one visit.
  static constexpr auto GuestOfHelp = &Help::_user_arrival_special_customer_id;
};

struct VipGuests : wire::rules::VipGuests {
  static constexpr auto Reward = wire::PresentRewardable::VipCustomers;
  static constexpr auto StepReward = wire::PresentRewardable::VipCustomerSteps;
  static constexpr auto JoinReward = wire::PresentRewardable::VipCustomerJoinHelps;
  static constexpr auto MvpReward = wire::PresentRewardable::VipCustomerMvpHelps;
  static constexpr auto HelpFootprint = wire::FootprintKind::VipCustomerHelp;

  static const Table<Customer>& Customers(const Tables& tables) { return tables.vip_customers; }
  static const Table<Wish>& Wishes(const Tables& tables) { return tables.vip_orders; }
  static const auto& Steps(const Tables& tables) { return tables.vip_steps; }
  static auto& Conditions(auto& player) { return player.vip_conditions; }
  static auto& Guests(auto& player) { return player.vip_guests; }
  static auto& Orders(auto& player) { return player.vip_orders; }
  static auto& Helps(auto& player) { return player.vip_helps; }
  // Has to name the field that refers to a VIP's visit, since the two kinds keep their helps in
  // separate rows.
  static constexpr auto GuestOfHelp = &Help::_user_arrival_vip_customer_id;
};

}  // namespace server
