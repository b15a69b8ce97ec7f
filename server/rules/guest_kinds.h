#pragma once
// The three kinds of guests (customers with orders), with common names for their records.

#include "server/store/player.h"
#include "wire/structures/others.h"
#include "wire/symbols.h"

namespace server {

struct TakeoutGuests {
  using Customer = wire::TakeoutCustomer;
  using Condition = wire::UserTakeoutCustomerCondition;
  using Guest = wire::UserArrivalTakeoutCustomer;

  static const Table<Customer>& Customers(const Tables& tables) { return tables.takeout_customers; }
  static auto& Conditions(auto& player) { return player.takeout_conditions; }
  static auto& Guests(auto& player) { return player.takeout_guests; }

  static auto& CustomerOf(auto& record) { return record._takeout_customer_id; }
  static auto& GuestOf(auto& record) { return record._user_arrival_takeout_customer_id; }
};

// Their orders have three steps.
struct SpecialGuests {
  static constexpr auto Type = wire::CustomerKind::Special;
  static constexpr auto Reward = wire::PresentRewardable::SpecialCustomers;
  static constexpr auto StepReward = wire::PresentRewardable::SpecialCustomerSteps;
  static constexpr auto JoinReward = wire::PresentRewardable::SpecialCustomerJoinHelps;
  static constexpr auto MvpReward = wire::PresentRewardable::SpecialCustomerMvpHelps;
  static constexpr auto HelpFootprint = wire::FootprintKind::SpecialCustomerHelp;
  using Customer = wire::SpecialCustomer;
  using Condition = wire::UserSpecialCustomerCondition;
  using Guest = wire::UserArrivalSpecialCustomer;
  using Order = wire::UserArrivalSpecialCustomerOrder;
  using Help = wire::UserArrivalSpecialCustomerHelp;
  using OtherGuest = wire::OtherArrivalSpecialCustomer;
  using OtherOrder = wire::OtherArrivalSpecialCustomerOrder;
  using OtherHelp = wire::OtherArrivalSpecialCustomerHelp;
  using Wish = wire::SpecialCustomerOrder;

  static const Table<Customer>& Customers(const Tables& tables) { return tables.special_customers; }
  static const Table<Wish>& Wishes(const Tables& tables) { return tables.special_orders; }
  static const auto& Steps(const Tables& tables) { return tables.special_steps; }
  static auto& Conditions(auto& player) { return player.special_conditions; }
  static auto& Guests(auto& player) { return player.special_guests; }
  static auto& Orders(auto& player) { return player.special_orders; }
  static auto& Helps(auto& player) { return player.special_helps; }
  static constexpr auto GuestOfHelp = &Help::_user_arrival_special_customer_id;

  static auto& CustomerOf(auto& record) { return record._special_customer_id; }
  static auto& GuestOf(auto& record) { return record._user_arrival_special_customer_id; }
  static auto& OrderOf(auto& record) { return record._user_arrival_special_customer_order_id; }
  static auto& HelpOf(auto& record) { return record._user_arrival_special_customer_help_id; }
  static auto& WishOf(auto& record) { return record._special_customer_order_id; }
};

struct VipGuests {
  static constexpr auto Type = wire::CustomerKind::Vip;
  static constexpr auto Reward = wire::PresentRewardable::VipCustomers;
  static constexpr auto StepReward = wire::PresentRewardable::VipCustomerSteps;
  static constexpr auto JoinReward = wire::PresentRewardable::VipCustomerJoinHelps;
  static constexpr auto MvpReward = wire::PresentRewardable::VipCustomerMvpHelps;
  static constexpr auto HelpFootprint = wire::FootprintKind::VipCustomerHelp;
  using Customer = wire::VipCustomer;
  using Condition = wire::UserVipCustomerCondition;
  using Guest = wire::UserArrivalVipCustomer;
  using Order = wire::UserArrivalVipCustomerOrder;
  using Help = wire::UserArrivalVipCustomerHelp;
  using OtherGuest = wire::OtherArrivalVipCustomer;
  using OtherOrder = wire::OtherArrivalVipCustomerOrder;
  using OtherHelp = wire::OtherArrivalVipCustomerHelp;
  using Wish = wire::VipCustomerOrder;

  static const Table<Customer>& Customers(const Tables& tables) { return tables.vip_customers; }
  static const Table<Wish>& Wishes(const Tables& tables) { return tables.vip_orders; }
  static const auto& Steps(const Tables& tables) { return tables.vip_steps; }
  static auto& Conditions(auto& player) { return player.vip_conditions; }
  static auto& Guests(auto& player) { return player.vip_guests; }
  static auto& Orders(auto& player) { return player.vip_orders; }
  static auto& Helps(auto& player) { return player.vip_helps; }
  static constexpr auto GuestOfHelp = &Help::_user_arrival_vip_customer_id;

  static auto& CustomerOf(auto& record) { return record._vip_customer_id; }
  static auto& GuestOf(auto& record) { return record._user_arrival_vip_customer_id; }
  static auto& OrderOf(auto& record) { return record._user_arrival_vip_customer_order_id; }
  static auto& HelpOf(auto& record) { return record._user_arrival_vip_customer_help_id; }
  static auto& WishOf(auto& record) { return record._vip_customer_order_id; }
};

}  // namespace server
