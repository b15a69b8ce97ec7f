/*
 * Keeps the orders of one kind of customer and answers questions about them. Server replies come
 * in through the Update methods: arrivals create or refresh entries in orders_, and dishes are
 * then handed to those entries by visit, so arrivals have to be taken in before their dishes.
 * Closed orders wait in a list of their own until TakeClosed collects them, and friends' orders
 * are split into asked and finished help. The lists hold shared pointers, so the result of a query
 * shows later changes to the same orders.
 */
#include "state/orders/step_orders.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/player/notice_queue.h"

namespace state {
namespace {

// The first match wins. The result shares the order with the list, so AnswerCall can change the
// stored order through it.
auto FindIn(const auto& orders, VisitId visit) {
  const auto found =
      std::ranges::find(orders, visit, [](const auto& order) { return order->arrival_customer_id; });
  return found == orders.end() ? nullptr : *found;
}

// Filters a copy of the list, which copies the pointers and not the orders; those that remain keep
// their sequence.
auto Where(const auto& orders, auto test) {
  auto found = orders;
  std::erase_if(found, [&](const auto& order) { return !test(*order); });
  return found;
}

}  // namespace

// --- queries ---

template <typename Kind>
auto StepOrders<Kind>::Find(VisitId visit) const -> std::shared_ptr<Order> {
  return FindIn(orders_, visit);
}

template <typename Kind>
auto StepOrders<Kind>::Open() const -> std::vector<std::shared_ptr<Order>> {
  return Where(orders_, [](const Order& order) { return !order.is_closed; });
}

template <typename Kind>
auto StepOrders<Kind>::Closed() const -> std::vector<std::shared_ptr<Order>> {
  return Where(orders_, [](const Order& order) { return order.is_closed; });
}

template <typename Kind>
auto StepOrders<Kind>::HelpList() const -> std::vector<std::shared_ptr<Order>> {
  return Where(orders_, [](const Order& order) { return order.is_help; });
}

template <typename Kind>
int StepOrders<Kind>::VisitCount() const {
  return static_cast<int>(std::ranges::count_if(orders_, [](const auto& order) { return order->IsTaken(); }));
}

template <typename Kind>
std::vector<int64_t> StepOrders<Kind>::SecondsToNotices() const {
  std::vector<int64_t> seconds;
  for (const auto& order : orders_) {
    // Finished orders are skipped, so positions in the result don't correspond to positions in
    // orders_.
    if (!order->IsAllComplete() && !order->IsExpired()) seconds.push_back(order->SecondsToNotice());
  }
  return seconds;
}

template <typename Kind>
bool StepOrders<Kind>::HasNewCall() const {
  return std::ranges::any_of(asked_help_,
                             [](const auto& call) { return !call->has_helped && !call->is_seen; });
}

// --- replies ---

template <typename Kind>
void StepOrders<Kind>::Update(const wire::List<typename Kind::Condition>& conditions) {
  UpdateConditions(this->conditions, Kind::kType, conditions);
  // For special customers this reply leaves appear_count alone.
  if constexpr (Kind::kType == CustomerType::Vip) appear_count = static_cast<int>(conditions.size());
}

template <typename Kind>
void StepOrders<Kind>::Update(const wire::List<typename Kind::Guest>& arrivals) {
  for (const auto& arrival : arrivals) Update(*arrival);
}

template <typename Kind>
void StepOrders<Kind>::Update(const typename Kind::Guest& arrival) {
  auto order = Find(uint64_t{arrival._id});
  if (!order) {
    order = std::make_shared<Order>();
    orders_.push_back(order);
  }
  order->UpdateCustomer(arrival);
}

template <typename Kind>
void StepOrders<Kind>::Update(const wire::List<typename Kind::Order>& orders) {
  for (const auto& order : orders_) {
    // These pointers are borrowed from the reply. An order without matching dishes still gets an
    // update, with an empty list.
    std::vector<const typename Kind::Order*> dishes;
    for (const auto& dish : orders) {
      if (order->arrival_customer_id == uint64_t{Kind::GuestOf(*dish)}) dishes.push_back(dish.get());
    }
    order->UpdateOrders(dishes);
  }
}

template <typename Kind>
void StepOrders<Kind>::UpdateClosed(const wire::List<typename Kind::Guest>& arrivals) {
  for (const auto& arrival : arrivals) {
    // This is a new object built from the reply; an entry in orders_ for the same visit isn't
    // touched.
    auto order = std::make_shared<Order>();
    order->UpdateCustomer(*arrival);
    if (order->IsClear()) {
      AddNotice(fmt::format("【オーダークリア】\n{}\nオーダークリアしました", order->customer_name));
    }
    closed_.push_back(std::move(order));
  }
}

template <typename Kind>
void StepOrders<Kind>::UpdateHelps(typename HelpOrder::List orders) {
  // The old calls are set aside because the new objects replace them, and only is_seen is carried
  // over, matched by help_id.
  const auto known = std::exchange(asked_help_, {});
  finished_help_.clear();
  for (auto& order : orders) {
    order->is_seen = std::ranges::any_of(
        known, [&](const auto& call) { return call->help_id == order->help_id && call->is_seen; });
    const bool is_over = order->IsClear() || order->IsExpired();
    (is_over ? finished_help_ : asked_help_).push_back(std::move(order));
  }
}

template <typename Kind>
void StepOrders<Kind>::AnswerCall(VisitId visit) {
  if (const auto call = FindIn(asked_help_, visit)) call->has_helped = true;
}

template <typename Kind>
void StepOrders<Kind>::SeeCalls() {
  for (const auto& call : asked_help_) call->is_seen = true;
}

// The members are defined in this source file, so other files can link only against the kinds
// instantiated here.
template class StepOrders<SpecialKind>;
template class StepOrders<VipKind>;

}  // namespace state
