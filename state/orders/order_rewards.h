#pragma once
// The rewards for orders in steps.

#include <vector>

#include "state/orders/step_order.h"

namespace wire {
struct Reward;
}

namespace state {

// The rewards for the whole order, for a step, for friends who help, or for the best helper.
std::vector<const wire::Reward*> RewardsFor(const StepOrder& order, OrderRewardType type);

}  // namespace state
