#pragma once
// The page of all orders.

#include "engine/draw/label.h"
#include "engine/routine/routine.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"
#include "state/cafe/cafe_define.h"
#include "state/orders/order_list_model.h"

namespace game {

class MultiStepOrderDataBase;
class UIScrollViewEx;
class UITabSwitcher;

// The player's open orders, those with which friends want help, and the finished ones, in three tabs.
class OrderListController : public DialogViewControllerBase {
 public:
  static constexpr auto kView = CafeDefine::DialogView::OrderList;
  using Opening = OrderListModel::OrderMode;

  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnFriend() { ShowTab(OrderListModel::OrderMode::Other); }
  void OnMyOrder() { ShowTab(OrderListModel::OrderMode::MyOrder); }
  void OnFinished() { ShowTab(OrderListModel::OrderMode::Finished); }
  void OnClose() { manager_->Close(nullptr); }

 private:
  using Order = std::shared_ptr<MultiStepOrderDataBase>;

  void ShowTab(OrderListModel::OrderMode mode);
  // Asks the server for what is new and shows the tab's orders.
  Routine ShowOrders();
  Routine FillList();
  Routine OpenDetail(Order order);
  Routine Decline(Order order);

  Ref<Grid> grid_;
  Ref<UIScrollViewEx> scrollView_;
  Ref<Label> LabelEmptyOrder_;
  Ref<UITabSwitcher> Switcher_;

  OrderListModel::OrderMode mode_ = OrderListModel::OrderMode::MyOrder;
  RoutineHandle list_, work_;
};

}  // namespace game
