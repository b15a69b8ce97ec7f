#include "game/orders/order_list_controller.h"

#include <algorithm>
#include <array>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/object.h"
#include "game/api/customer_api.h"
#include "game/orders/order_detail_controller.h"
#include "game/orders/ui_order_list_item.h"
#include "game/uikit/ui_scroll_view_ex.h"
#include "game/uikit/ui_tab_switcher.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

using OrderListModel::OrderMode;
using Orders = std::vector<std::shared_ptr<MultiStepOrderDataBase>>;

void Add(Orders& all, const auto& some) {
  all.insert(all.end(), some.begin(), some.end());
}

Orders OrdersOf(OrderMode mode) {
  const CafeOrderInfo& own = *GameDataInfo::Inst().CafeInfo->Order;
  Orders orders;
  if (mode == OrderMode::MyOrder) {
    Add(orders, own.Special.List(true));
    Add(orders, own.Vip.List(true));
    std::erase_if(orders, [](const auto& order) { return !order->IsTouch(); });
  } else if (mode == OrderMode::Finished) {
    Add(orders, own.Special.List(false));
    Add(orders, own.Vip.List(false));
    Add(orders, own.Special.FinishedHelp());
    Add(orders, own.Vip.FinishedHelp());
    std::ranges::stable_sort(orders, std::greater(), [](const auto& order) { return order->CloseTime; });
  }
  return orders;
}

}  // namespace

void OrderListController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&OrderListController::grid_, &OrderListController::scrollView_,
           &OrderListController::LabelEmptyOrder_, &OrderListController::Switcher_>();
  d.Handlers<&OrderListController::OnFriend, &OrderListController::OnMyOrder,
             &OrderListController::OnFinished, &OrderListController::OnClose>();
}
COMPONENT(OrderListController)

void OrderListController::Init(const PageParam& param, std::function<void()> didInitEnd) {
  DialogViewControllerBase::Init(param, std::move(didInitEnd));
  if (const auto* mode = Argument<Opening>(param, 0)) mode_ = *mode;
  Switcher_->Init();
  Switcher_->SetInitButtonPos(static_cast<size_t>(mode_));
  Start([this]() -> Routine {
    co_await ShowOrders();
    InitEnd();
  });
}

void OrderListController::ShowTab(OrderMode mode) {
  if (mode == mode_) return;
  mode_ = mode;
  manager_->ChangeLastParam({mode});
  Switcher_->SetAnimationButton(static_cast<size_t>(mode));
  list_.Stop();
  list_ = Start(ShowOrders());
}

Routine OrderListController::ShowOrders() {
  constexpr std::array<std::string_view, 3> kNothing = {"応援要請はありません", "受注オーダーはありません",
                                                        "終了したオーダーはありません"};
  co_await Called(CustomerApi::GetMyOrderList);
  auto& cells = grid_->object().children();
  while (!cells.empty()) cells.back()->DestroyNow();
  const Orders orders = OrdersOf(mode_);
  LabelEmptyOrder_->object().SetActive(orders.empty());
  LabelEmptyOrder_->SetText(kNothing[static_cast<size_t>(mode_)]);
  for (const Order& order : orders) {
    UIOrderListItem::Create(grid_->object(), mode_, order).DidTap = Guard(this, [this](const Order& tapped) {
      if (!detail_.IsRunning()) detail_ = Start(OpenDetail(tapped));
    });
  }
  grid_->Reposition();
  scrollView_->Reset();
}

Routine OrderListController::OpenDetail(Order order) {
  const uint64_t id = order->ArrivalCustomerId;
  const bool is_help = order->TargetUserId != 0;
  if (!is_help) {
    const bool is_vip = order->Type == CafeDefine::CustomerType::VIP;
    if (!co_await (is_vip ? CustomerApi::GetVipOrderDetail(id) : CustomerApi::GetSpecialOrderDetail(id)))
      co_return;
  }
  manager_->Show<OrderDetailController>({mode_, order->Type, id, is_help});
}

}  // namespace game
