#pragma once
// The rewards for orders in steps.

#include <vector>

#include "state/orders/step_order_data.h"

namespace wire {
struct Reward;
}

namespace state::OrderRewardListModel {

// The rewards for the whole order, for a step, for friends who help, or for the best helper.
std::vector<const wire::Reward*> GetOrderReward(const StepOrder& order, CafeDefine::OrderRewardType type);

}  // namespace state::OrderRewardListModel
