#pragma once
// What a guest with an order in steps can give.

#include <cstdint>
#include <vector>

#include "state/cafe/cafe_define.h"

namespace wire {
struct Reward;
}

namespace game::OrderRewardListModel {

// For the whole order, for a step, for friends who help, or for the best of them. `customer` is Special or
// VIP; others give nothing.
std::vector<const wire::Reward*> GetOrderReward(CafeDefine::CustomerType customer, uint64_t customerId,
                                                CafeDefine::OrderRewardType rewardType);

}  // namespace game::OrderRewardListModel
