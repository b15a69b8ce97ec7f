#pragma once
// The special customers, or the VIPs, of the player's café.

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "state/orders/order_condition.h"
#include "state/orders/step_order.h"
#include "wire/list.h"

namespace state {

// Replies only add orders or change them in place. Finished orders stay in the lists: check their state.
template <typename Kind>
class StepOrders {
 public:
  using Order = StepOrderOf<Kind>;
  using HelpOrder = HelpOrderOf<Kind>;

  // When the next customers may come.
  OrderConditions conditions;
  // How many special customers may be there at a time; or how many more VIPs may come.
  int appear_count = 0;

  // Null if there is no such visit.
  std::shared_ptr<Order> Find(VisitId visit) const;
  // Orders whose end the player hasn't seen yet, and those whose end they have.
  std::vector<std::shared_ptr<Order>> Open() const;
  std::vector<std::shared_ptr<Order>> Closed() const;
  // Orders that friends were asked to help with.
  std::vector<std::shared_ptr<Order>> HelpList() const;
  // How many orders the player has taken.
  int VisitCount() const;
  // For each unfinished order: seconds until the notice that its customer will leave soon.
  std::vector<int64_t> SecondsToNotices() const;

  // Returns the orders that the server has closed since the last call. Their customers leave.
  std::vector<std::shared_ptr<Order>> TakeClosed() { return std::exchange(closed_, {}); }

  // Friends' orders with which the player may help.
  const std::vector<std::shared_ptr<HelpOrder>>& AskedHelp() const { return asked_help_; }
  // Friends' orders that are complete or expired.
  const std::vector<std::shared_ptr<HelpOrder>>& FinishedHelp() const { return finished_help_; }

  // Whether a friend waits for help, and the player has neither helped nor seen this in the list of orders.
  bool HasNewCall() const;

  // --- replies ---
  void Update(const wire::List<typename Kind::Condition>& conditions);
  void Update(const wire::List<typename Kind::Guest>& arrivals);
  void Update(const typename Kind::Guest& arrival);
  void Update(const wire::List<typename Kind::Order>& orders);
  void UpdateClosed(const wire::List<typename Kind::Guest>& arrivals);
  // Replaces all friends' orders. Those that the player has seen stay seen.
  void UpdateHelps(typename HelpOrder::List orders);
  // Marks a friend's order as helped with.
  void AnswerCall(VisitId visit);
  // Marks all friends' orders as seen.
  void SeeCalls();

 private:
  std::vector<std::shared_ptr<Order>> orders_;
  std::vector<std::shared_ptr<Order>> closed_;
  std::vector<std::shared_ptr<HelpOrder>> asked_help_, finished_help_;
};

}  // namespace state
