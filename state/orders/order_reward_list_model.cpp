/*
 * Finds the reward rows for an order of a special customer or VIP. The customer's type picks a set
 * of reward kinds, the reward type picks one of them, and RewardsOf filters the reward table by
 * that kind and an owner's id. The owner is the customer itself, except for step rewards, where
 * OfStep first finds the customer's step row and uses its id.
 */
#include "state/orders/order_reward_list_model.h"

#include "state/tables/master.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_rewards.h"
#include "wire/symbols.h"

namespace game::OrderRewardListModel {
namespace {

using CafeDefine::OrderRewardType;
using wire::SymbolDefine::Rewardable;

// Filled by position below; all four have the same type, so the compiler wouldn't notice a swap.
struct Kinds {
  Rewardable order, step, join, mvp;
};
constexpr Kinds kSpecial{Rewardable::SpecialCustomers, Rewardable::SpecialCustomerSteps,
                         Rewardable::SpecialCustomerJoinHelps, Rewardable::SpecialCustomerMvpHelps};
constexpr Kinds kVip{Rewardable::VipCustomers, Rewardable::VipCustomerSteps, Rewardable::VipCustomerJoinHelps,
                     Rewardable::VipCustomerMvpHelps};

// Customers and steps both come here as owners, so the id must be matched together with the kind.
std::vector<const wire::Reward*> RewardsOf(Rewardable kind, uint64_t id) {
  return master::All(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                     static_cast<int32_t>(kind));
}

template <typename Step, typename Customer>
std::vector<const wire::Reward*> OfStep(Rewardable kind, Customer Step::*customer, uint64_t customerId,
                                        OrderRewardType rewardType) {
  const auto steps = master::All(customer, Customer(customerId));
  // Step1Reward gives index 0, the value two after it index 2. A value before it wraps round to a
  // huge unsigned number, which the size check turns into an empty result.
  const auto step = static_cast<size_t>(rewardType) - static_cast<size_t>(OrderRewardType::Step1Reward);
  if (step >= steps.size()) return {};
  return RewardsOf(kind, steps[step]->_id);
}

}  // namespace

std::vector<const wire::Reward*> GetOrderReward(CafeDefine::CustomerType customer, uint64_t customerId,
                                                OrderRewardType rewardType) {
  const bool is_vip = customer == CafeDefine::CustomerType::VIP;
  // Customers of other types get an empty list.
  if (!is_vip && customer != CafeDefine::CustomerType::Special) return {};
  const Kinds& kinds = is_vip ? kVip : kSpecial;
  switch (rewardType) {
    case OrderRewardType::ClearReward:
      return RewardsOf(kinds.order, customerId);
    case OrderRewardType::JoinReward:
      return RewardsOf(kinds.join, customerId);
    case OrderRewardType::MvpReward:
      return RewardsOf(kinds.mvp, customerId);
    default:
      return is_vip ? OfStep(kinds.step, &wire::VipCustomerStep::_vip_customer_id, customerId, rewardType)
                    : OfStep(kinds.step, &wire::SpecialCustomerStep::_special_customer_id, customerId,
                             rewardType);
  }
}

}  // namespace game::OrderRewardListModel
