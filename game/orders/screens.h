#pragma once
// What of orders can be opened, from anywhere:  Open(ShowOrders{});

#include "game/uikit/dialogs/cafe_dialog_manager.h"
#include "state/orders/help_history_data.h"
#include "state/orders/order_list_model.h"
#include "state/orders/step_order_data.h"

namespace game {

// The player's open orders, those with which friends want help, and the finished ones, in three tabs.
struct ShowOrders {
  static constexpr CafePage kLayout{"orders/OrderList"};
  state::OrderListModel::OrderMode tab = state::OrderListModel::OrderMode::MyOrder;
};

// One order, where its dishes are delivered. Whoever opens it has just asked the server how far it is.
struct ShowOrder {
  static constexpr CafePage kLayout{"orders/OrderDetail"};
  state::StepOrderPtr order;
};

// All rewards that its guest can give.
struct ShowOrderRewards {
  static constexpr CafePage kLayout{"orders/OrderRewardList"};
  state::StepOrderPtr order;
};

// Who helped with it.
struct ShowOrderHelpers {
  static constexpr CafePage kLayout{"orders/OrderHelpList"};
  std::vector<state::HelpHistoryData> helpers;
};

// What a step of it, counted from 0, has brought, and with the last one the whole order.
struct ShowStepRewards {
  static constexpr WindowLayout kLayout{"orders/OrderReward"};
  state::StepOrderPtr order;
  size_t step = 0;
};

// Who waits at the takeout window, and for what.
struct ShowTakeoutOrders {
  static constexpr WindowLayout kLayout{"orders/TakeoutOrder"};
};

// Tells the player that an order ended before its time, and looks what else has changed.
void TellExpiredOrder();

}  // namespace game
