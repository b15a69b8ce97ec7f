#pragma once
// The special guests, or the VIPs, of the player's café.

#include <memory>
#include <utility>
#include <vector>

#include "state/orders/order_condition_data.h"
#include "state/orders/step_order_data.h"
#include "wire/list.h"

namespace state {

// Replies only add orders and change them in place. One that is over stays in here: go by its state.
template <typename Kind>
class StepOrders {
 public:
  using Order = StepOrderData<Kind>;
  using HelpOrder = HelpStepOrderData<Kind>;

  // When the next ones may come, and how many may be there at a time.
  OrderConditions conditions;
  int appear_count = 0;

  // Null if there is no such visit.
  std::shared_ptr<Order> Get(VisitId visit) const;
  // Those that go on, and those that are over.
  std::vector<std::shared_ptr<Order>> Open() const;
  std::vector<std::shared_ptr<Order>> Closed() const;
  // Those that friends were asked to help with.
  std::vector<std::shared_ptr<Order>> HelpList() const;
  // How many orders the player has taken.
  int VisitCount() const;
  // For each that still waits for dishes: seconds until the player is told that its guest will leave soon.
  std::vector<int64_t> SecondsToNotices() const;

  // Orders that the server has closed since the last call: their guests leave.
  std::vector<std::shared_ptr<Order>> TakeClosed() { return std::exchange(closed_, {}); }

  // Friends' orders with which the player may help.
  const std::vector<std::shared_ptr<HelpOrder>>& AskedHelp() const { return asked_help_; }
  // Finished orders of friends with whom the player helped.
  const std::vector<std::shared_ptr<HelpOrder>>& FinishedHelp() const { return finished_help_; }

  // A friend waits for help that the player hasn't given.
  bool HasOpenCall() const;

  // --- replies ---
  void UpdateData(const wire::List<typename Kind::Condition>& conditions);
  void UpdateData(const wire::List<typename Kind::Arrival>& arrivals);
  void UpdateData(const typename Kind::Arrival& arrival);
  void UpdateData(const wire::List<typename Kind::Order>& orders);
  void UpdateCloseData(const wire::List<typename Kind::Arrival>& arrivals);
  // All orders of friends that the player hears of.
  void UpdateHelpData(typename HelpOrder::List orders);
  // The player has brought something for one of them.
  void AnswerCall(VisitId visit);

 private:
  std::vector<std::shared_ptr<Order>> orders_;
  std::vector<std::shared_ptr<Order>> closed_;
  std::vector<std::shared_ptr<HelpOrder>> asked_help_, finished_help_;
};

}  // namespace state
