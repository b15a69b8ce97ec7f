#pragma once
// The orders' pages and windows that can be opened from anywhere:  Open(ShowOrders{});

#include "game/uikit/dialogs/cafe_dialog_manager.h"
#include "state/orders/help_history_data.h"
#include "state/orders/order_list_model.h"
#include "state/orders/step_order_data.h"

namespace game {

// Three tabs: the player's open orders, those that friends want help with, and the finished ones.
struct ShowOrders {
  static constexpr CafePage kLayout{"orders/OrderList"};
  state::OrderListModel::OrderMode tab = state::OrderListModel::OrderMode::MyOrder;
};

// One order, where its dishes are delivered. Update the order from the server before.
struct ShowOrder {
  static constexpr CafePage kLayout{"orders/OrderDetail"};
  state::StepOrderPtr order;
};

// All rewards of the order.
struct ShowOrderRewards {
  static constexpr CafePage kLayout{"orders/OrderRewardList"};
  state::StepOrderPtr order;
};

// The players who have helped with the order.
struct ShowOrderHelpers {
  static constexpr CafePage kLayout{"orders/OrderHelpList"};
  std::vector<state::HelpHistoryData> helpers;
};

// The rewards for a step, counted from 0; after the last step also those for the whole order.
struct ShowStepRewards {
  static constexpr WindowLayout kLayout{"orders/OrderReward"};
  state::StepOrderPtr order;
  size_t step = 0;
};

// The takeout customers who wait, and their orders.
struct ShowTakeoutOrders {
  static constexpr WindowLayout kLayout{"orders/TakeoutOrder"};
};

// Tells the player that an order has expired, and loads what else has changed.
void TellExpiredOrder();

}  // namespace game
