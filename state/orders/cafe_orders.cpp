/*
 * Keeps the waiting lines of customers and passes server replies on to the orders and conditions
 * they concern. Ordinary customers and those who represent players wait in queues that must be
 * prepared first; taking one from the front adds a fresh order at the back, so the length stays
 * the same. Takeout orders are instead created and updated by replies, matched by visit id.
 * Special customers and VIPs are left to their StepOrders.
 */
#include "state/orders/cafe_orders.h"

#include <algorithm>
#include <random>
#include <utility>

#include "state/friends/friends.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"

namespace state {

// --- ordinary customers ---

void CafeOrders::PrepareNormalOrders() {
  constexpr uint64_t kPrepared = 8;
  normal_.clear();
  // The counter restarts, so the prepared orders get ids 0 to 7 and the first one added later gets
  // 8. Preparing again reuses these ids.
  for (next_normal_id_ = 0; next_normal_id_ < kPrepared; ++next_normal_id_) {
    normal_.push_back(std::make_shared<NormalOrder>(next_normal_id_));
  }
}

std::shared_ptr<NormalOrder> CafeOrders::NextNormalOrder() {
  if (normal_.empty()) return nullptr;
  auto order = std::move(normal_.front());
  normal_.pop_front();
  // Refilling at once keeps eight orders waiting.
  normal_.push_back(std::make_shared<NormalOrder>(next_normal_id_++));
  return order;
}

// --- customers who represent other players ---

void CafeOrders::PrepareOtherOrders() {
  constexpr size_t kFriends = 5, kAll = 10;
  const Friends& others = *ThePlayer().friends;
  auto players = others.GetRandomFriends(kFriends);
  // Strangers fill the places that friends leave free: with 3 friends, 7 are asked for. The number
  // is worked out once before the loop, so the growing list doesn't change it.
  for (auto& stranger : others.GetRandomStrangers(kAll - players.size())) {
    players.push_back(std::move(stranger));
  }
  // The fixed seed rearranges lists of the same length in the same way on each call, while still
  // mixing friends with strangers.
  std::mt19937 same_every_time(1);
  std::ranges::shuffle(players, same_every_time);
  other_.clear();
  for (auto& player : players) {
    // The size is read before the order is added, so the ids run from 1.
    other_.push_back(std::make_shared<OtherOrder>(other_.size() + 1, std::move(player)));
  }
}

std::shared_ptr<OtherOrder> CafeOrders::NextOtherOrder() {
  if (other_.empty()) return nullptr;
  auto order = std::move(other_.front());
  other_.pop_front();
  // The player and id come round again in a new object, so the places, sitting state and callbacks
  // of the order handed out don't carry over.
  other_.push_back(std::make_shared<OtherOrder>(order->arrival_customer_id, order->player));
  return order;
}

// --- special customers and VIPs ---

StepOrderPtr CafeOrders::FindStepOrder(CustomerType type, VisitId visit) const {
  // Any type other than Vip is looked up among the special customers.
  if (type == CustomerType::Vip) return vip.Find(visit);
  return special.Find(visit);
}

void CafeOrders::SeeCalls() {
  special.SeeCalls();
  vip.SeeCalls();
  // Fires last, so that listeners find both kinds already updated.
  did_calls_change();
}

void CafeOrders::AddArrivalPoint(int add_point) {
  for (const auto& condition : special.conditions) condition->AddArrivalPoint(add_point);
}

const OrderConditions& CafeOrders::GetCondition(CustomerType type) const {
  // Static, because a reference to it is returned and must outlive the call.
  static const OrderConditions none;
  switch (type) {
    case CustomerType::Takeout:
      return takeout_conditions;
    case CustomerType::Special:
      return special.conditions;
    case CustomerType::Vip:
      return vip.conditions;
    default:
      return none;
  }
}

// --- replies ---

void CafeOrders::Update(const wire::List<wire::UserTakeoutCustomerCondition>& conditions) {
  UpdateConditions(takeout_conditions, CustomerType::Takeout, conditions);
}

void CafeOrders::Update(const wire::List<wire::UserArrivalTakeoutCustomer>& arrivals) {
  for (const auto& arrival : arrivals) Update(*arrival);
}

void CafeOrders::Update(const wire::UserArrivalTakeoutCustomer& arrival) {
  // A known order is changed in place, so whoever shares the pointer sees the new values. An
  // unknown id adds an order.
  const auto known = std::ranges::find(takeout_, uint64_t{arrival._id},
                                       [](const auto& order) { return order->arrival_customer_id; });
  if (known == takeout_.end()) {
    takeout_.push_back(std::make_shared<TakeoutOrder>(arrival));
  } else {
    (*known)->UpdateCustomer(arrival);
  }
}

void CafeOrders::UpdateAppearCount() {
  const auto* level = master::Find<wire::Level>(ThePlayer().user->status.cafe_level);
  // Without a row for the level, the earlier limits stay in force.
  if (!level) return;
  takeout_appear_count = level->_takeout_customer_limit;
  special.appear_count = level->_special_customer_limit;
}

}  // namespace state
