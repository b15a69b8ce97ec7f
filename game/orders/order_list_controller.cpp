#include "game/orders/order_list_controller.h"

#include <algorithm>
#include <array>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/object.h"
#include "game/api/customer_api.h"
#include "game/orders/order_detail_controller.h"
#include "game/orders/ui_order_list_item.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/ui_scroll_view_ex.h"
#include "game/uikit/lists/ui_tab_switcher.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/friends/friend_data_info.h"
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
  if (mode == OrderMode::Other) {
    Add(orders, own.Special.AskedHelp());
    Add(orders, own.Vip.AskedHelp());
    std::ranges::stable_sort(orders, {}, [](const auto& order) { return order->OrderCustomerId; });
  } else if (mode == OrderMode::MyOrder) {
    Add(orders, own.Special.List(true));
    Add(orders, own.Vip.List(true));
    std::erase_if(orders, [](const auto& order) { return !order->IsTouch(); });
  } else {
    Add(orders, own.Special.List(false));
    Add(orders, own.Vip.List(false));
    Add(orders, own.Special.FinishedHelp());
    Add(orders, own.Vip.FinishedHelp());
    std::ranges::stable_sort(orders, std::greater(), [](const auto& order) { return order->CloseTime; });
  }
  return orders;
}

bool IsVip(const MultiStepOrderDataBase& order) {
  return order.Type == CafeDefine::CustomerType::VIP;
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

// The open tab, too: friends may have called meanwhile.
void OrderListController::ShowTab(OrderMode mode) {
  mode_ = mode;
  manager_->ChangeLastParam({mode});
  Switcher_->SetAnimationButton(static_cast<size_t>(mode));
  list_.Stop();
  list_ = Start(ShowOrders());
}

Routine OrderListController::ShowOrders() {
  if (mode_ == OrderMode::MyOrder) {
    co_await Called(CustomerApi::GetMyOrderList);
  } else if (const auto calls = co_await Called(CustomerApi::GetReceivedHelpList, true)) {
    GameDataInfo::Inst().FriendInfo->News.UpdateCustomerHelpBatch(*calls, true);
  }
  co_await FillList();
}

Routine OrderListController::FillList() {
  constexpr std::array<std::string_view, 3> kNothing = {"応援要請はありません", "受注オーダーはありません",
                                                        "終了したオーダーはありません"};
  Object& list = grid_->object();
  while (!list.children().empty()) list.children().back()->DestroyNow();
  const Orders orders = OrdersOf(mode_);
  LabelEmptyOrder_->object().SetActive(orders.empty());
  LabelEmptyOrder_->SetText(kNothing[static_cast<size_t>(mode_)]);
  co_await FillGrid(grid_, orders.size(), [&](size_t i) {
    UIOrderListItem& cell = UIOrderListItem::Create(list, mode_, orders[i]);
    cell.DidTap = Guard(this, [this](const Order& tapped) {
      if (!work_.IsRunning()) work_ = Start(OpenDetail(tapped));
    });
    cell.DidDecline = Guard(this, [this](const Order& declined) {
      if (!work_.IsRunning()) work_ = Start(Decline(declined));
    });
  });
  scrollView_->Reset();
}

Routine OrderListController::OpenDetail(Order order) {
  const uint64_t id = order->ArrivalCustomerId;
  const bool is_help = order->TargetUserId != 0;
  if (mode_ == OrderMode::Other) {
    if (!co_await CustomerApi::GetReceivedHelpListById(order->TargetUserId, true)) co_return;
  } else if (!is_help) {
    if (!co_await (IsVip(*order) ? CustomerApi::GetVipOrderDetail(id)
                                 : CustomerApi::GetSpecialOrderDetail(id)))
      co_return;
  }
  manager_->Show<OrderDetailController>({mode_, order->Type, id, is_help && mode_ != OrderMode::Other});
}

Routine OrderListController::Decline(Order order) {
  const std::string question =
      base::Replace(order->TargetUserName, "[", "［") + "さんからの\nオーダーをお断りしますか？";
  if (!co_await Answer(UIDialog_YesNo::Open(question, false))) co_return;
  const uint64_t id = order->OrderCustomerId;
  if (!co_await (IsVip(*order) ? CustomerApi::CloseReceivedVipHelp(id)
                               : CustomerApi::CloseReceivedSpecialHelp(id)))
    co_return;
  list_.Stop();
  list_ = Start(FillList());
}

}  // namespace game
