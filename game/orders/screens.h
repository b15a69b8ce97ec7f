#pragma once
// The orders' pages and windows that can be opened from anywhere:  Open(ShowOrders{});

#include <vector>

#include "game/uikit/windows/cafe_window.h"
#include "state/orders/order_helper.h"
#include "state/orders/order_tab.h"
#include "state/orders/step_order.h"

namespace game {

// Three tabs: the player's open orders, those that friends want help with, and the finished ones.
struct ShowOrders {
  static constexpr PageLayout kLayout{"orders/OrdersPage"};
  state::OrderTab tab = state::OrderTab::MyOrder;
};

// One order, where its dishes are delivered. Update the order from the server before.
struct ShowOrder {
  static constexpr PageLayout kLayout{"orders/OrderPage"};
  state::StepOrderPtr order;
};

// All rewards of the order.
struct ShowOrderRewards {
  static constexpr PageLayout kLayout{"orders/OrderRewardsPage"};
  state::StepOrderPtr order;
};

// The players who have helped with the order.
struct ShowOrderHelpers {
  static constexpr PageLayout kLayout{"orders/OrderHelpersPage"};
  std::vector<state::OrderHelper> helpers;
};

// The rewards for a step, counted from 0; after the last step also those for the whole order.
struct ShowStepRewards {
  static constexpr WindowLayout kLayout{"orders/StepRewardsWindow"};
  state::StepOrderPtr order;
  size_t step = 0;
};

// The takeout customers who wait, and their orders.
struct ShowTakeoutOrders {
  static constexpr WindowLayout kLayout{"orders/TakeoutOrdersWindow"};
};

// Tells the player that an order has expired, and loads what else has changed.
void TellExpiredOrder();

}  // namespace game
