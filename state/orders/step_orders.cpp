#include "state/orders/step_orders.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/player/notice_queue.h"

namespace game {
namespace {

auto Find(const auto& orders, VisitId visit) {
  const auto found =
      std::ranges::find(orders, visit, [](const auto& order) { return order->ArrivalCustomerId; });
  return found == orders.end() ? nullptr : *found;
}

auto Where(const auto& orders, auto test) {
  auto found = orders;
  std::erase_if(found, [&](const auto& order) { return !test(*order); });
  return found;
}

}  // namespace

// --- questions ---

template <typename Kind>
auto StepOrders<Kind>::Get(VisitId visit) const -> std::shared_ptr<Order> {
  return Find(orders_, visit);
}

template <typename Kind>
auto StepOrders<Kind>::List(bool isNotClosed) const -> std::vector<std::shared_ptr<Order>> {
  return Where(orders_, [&](const Order& order) { return order.IsClosedDisplay != isNotClosed; });
}

template <typename Kind>
auto StepOrders<Kind>::HelpList() const -> std::vector<std::shared_ptr<Order>> {
  return Where(orders_, [](const Order& order) { return order.IsHelp; });
}

template <typename Kind>
int StepOrders<Kind>::VisitCount() const {
  return static_cast<int>(std::ranges::count_if(orders_, [](const auto& order) { return order->IsTouch(); }));
}

template <typename Kind>
std::vector<int64_t> StepOrders<Kind>::GetReturnRestTime() const {
  std::vector<int64_t> seconds;
  for (const auto& order : orders_) {
    if (!order->IsAllComplete() && !order->IsExpire()) seconds.push_back(order->GetPushNotifyTime());
  }
  return seconds;
}

// --- replies ---

template <typename Kind>
void StepOrders<Kind>::UpdateData(const wire::List<typename Kind::Condition>& conditions) {
  UpdateConditions(Conditions, Kind::Type, conditions);
  if constexpr (Kind::Type == CafeDefine::CustomerType::VIP)
    AppearCount = static_cast<int>(conditions.size());
}

template <typename Kind>
void StepOrders<Kind>::UpdateData(const wire::List<typename Kind::Arrival>& arrivals) {
  for (const auto& arrival : arrivals) UpdateData(*arrival);
}

template <typename Kind>
void StepOrders<Kind>::UpdateData(const typename Kind::Arrival& arrival) {
  auto order = Get(uint64_t{arrival._id});
  if (!order) {
    order = std::make_shared<Order>();
    orders_.push_back(order);
  }
  order->UpdateCustomerData(arrival);
}

template <typename Kind>
void StepOrders<Kind>::UpdateData(const wire::List<typename Kind::Order>& orders) {
  for (const auto& order : orders_) {
    std::vector<const typename Kind::Order*> dishes;
    for (const auto& dish : orders) {
      if (Kind::ArrivalOf(*dish) == order->ArrivalCustomerId) dishes.push_back(dish.get());
    }
    order->UpdateOrderData(dishes);
  }
}

template <typename Kind>
void StepOrders<Kind>::UpdateCloseData(const wire::List<typename Kind::Arrival>& arrivals) {
  for (const auto& arrival : arrivals) {
    auto order = std::make_shared<Order>();
    order->UpdateCustomerData(*arrival);
    if (order->IsClear()) {
      AddNotice(fmt::format("【オーダークリア】\n{}\nオーダークリアしました", order->CustomerName));
    }
    closed_.push_back(std::move(order));
  }
}

template <typename Kind>
void StepOrders<Kind>::UpdateHelpData(typename HelpOrder::List orders) {
  asked_help_.clear();
  finished_help_.clear();
  for (auto& order : orders) {
    const bool is_over = order->IsClear() || order->IsExpire();
    (is_over ? finished_help_ : asked_help_).push_back(std::move(order));
  }
}

template class StepOrders<SpecialKind>;
template class StepOrders<VipKind>;

}  // namespace game
