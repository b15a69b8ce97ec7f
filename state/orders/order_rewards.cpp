/*
 * Finds the reward rows that belong to a StepOrder, using its type and customer_id. Rewards for
 * the whole order, for joining and for the best helper hang on the customer's id, while those for
 * a step hang on the id of a step row, which takes one more lookup.
 */
#include "state/orders/order_rewards.h"

#include <cstdint>

#include "state/tables/master.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_rewards.h"
#include "wire/symbols.h"

namespace state {
namespace {

using wire::Rewardable;

// The constants below rely on this order of the fields.
struct Kinds {
  Rewardable order, step, join, mvp;
};
constexpr Kinds kSpecial{Rewardable::SpecialCustomers, Rewardable::SpecialCustomerSteps,
                         Rewardable::SpecialCustomerJoinHelps, Rewardable::SpecialCustomerMvpHelps};
constexpr Kinds kVip{Rewardable::VipCustomers, Rewardable::VipCustomerSteps, Rewardable::VipCustomerJoinHelps,
                     Rewardable::VipCustomerMvpHelps};

// Matches id and kind together, since customer ids and step ids are both looked up in the same
// column.
std::vector<const wire::Reward*> RewardsOf(Rewardable kind, wire::AnyId id) {
  return master::Where(&wire::Reward::_rewardable_id, id, &wire::Reward::_rewardable_type,
                       static_cast<int32_t>(kind));
}

template <typename Step, typename Customer>
std::vector<const wire::Reward*> OfStep(Rewardable kind, Customer Step::*customer, uint64_t customer_id,
                                        OrderRewardType reward_type) {
  const auto steps = master::Where(customer, Customer(customer_id));
  // The distance from Step1Reward is the index into the customer's steps, in the order Where
  // returns them. With three steps, indexes 0 to 2 are found; 3 or a wrapped negative distance
  // gives an empty list.
  const auto step = static_cast<size_t>(reward_type) - static_cast<size_t>(OrderRewardType::Step1Reward);
  if (step >= steps.size()) return {};
  return RewardsOf(kind, steps[step]->_id);
}

}  // namespace

std::vector<const wire::Reward*> RewardsFor(const StepOrder& order, OrderRewardType type) {
  const Kinds& kinds = order.IsVip() ? kVip : kSpecial;
  const uint64_t customer{order.customer_id};
  switch (type) {
    case OrderRewardType::ClearReward:
      return RewardsOf(kinds.order, customer);
    case OrderRewardType::JoinReward:
      return RewardsOf(kinds.join, customer);
    case OrderRewardType::MvpReward:
      return RewardsOf(kinds.mvp, customer);
    // Takes the step rewards and whatever isn't named above; OfStep sorts out what is no step.
    default:
      return order.IsVip()
                 ? OfStep(kinds.step, &wire::VipCustomerStep::_vip_customer_id, customer, type)
                 : OfStep(kinds.step, &wire::SpecialCustomerStep::_special_customer_id, customer, type);
  }
}

}  // namespace state
