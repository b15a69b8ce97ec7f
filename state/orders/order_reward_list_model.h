#pragma once
// What a guest with an order in steps can give.

#include <vector>

#include "state/orders/step_order_data.h"

namespace wire {
struct Reward;
}

namespace state::OrderRewardListModel {

// For the whole order, for a step, for friends who help, or for the best of them.
std::vector<const wire::Reward*> GetOrderReward(const StepOrder& order, CafeDefine::OrderRewardType type);

}  // namespace state::OrderRewardListModel
