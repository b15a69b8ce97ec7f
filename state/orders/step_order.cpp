/*
 * Brings the orders of special customers and VIPs up to date from server records, and derives
 * their remaining time and progress. For the player's own café, UpdateCustomer takes the visit and
 * UpdateOrders the dishes. For other cafés, FromReply joins help, guest and order records into new
 * objects, and Follow carries later news into an object already in use. Both ways end in Merge,
 * which takes the wanted counts from master data and the delivered ones from the records' flags.
 */
#include "state/orders/step_order.h"

#include <algorithm>
#include <utility>

#include "state/common/server_time.h"
#include "state/tables/master.h"
#include "wire/structures/master_customers.h"

namespace state {

// --- one dish ---

int OrderedDish::GetClearCount() const {
  return static_cast<int>(std::ranges::count_if(steps, &Tally::IsMax));
}

Tally OrderedDish::Total() const {
  Tally total;
  for (const Tally& step : steps) total = total + step;
  return total;
}

// --- the visit ---

bool StepOrder::IsExpired() const {
  if (status_ == CustomerStatus::Timeup) return true;
  // A new order is Coming before its return_time_ is set, so the clock doesn't count in that
  // state. In other states, even Clear, the order expires once no time is left.
  return status_ != CustomerStatus::Coming && RestTime() == base::Duration{};
}

base::Duration StepOrder::RestTime() const {
  // Clamped to exactly zero, which IsExpired compares with.
  return std::max(return_time_ - DateTimeNow(), base::Duration{});
}

int64_t StepOrder::SecondsToNotice() const {
  // With 2000 seconds left this gives 200; with 1000 left it would be -800 and becomes 0.
  return std::max<int64_t>((RestTime() - kNoticeBefore).ticks / base::Duration::kPerSecond, 0);
}

// --- the dishes ---

bool StepOrder::IsAnyStepDelivered() const {
  return std::ranges::any_of(dishes_, [](const OrderedDish& dish) { return dish.GetClearCount() > 0; });
}

bool StepOrder::IsAllComplete() const {
  // The server's Clear status settles it, whatever the dishes say.
  if (IsClear()) return true;
  // all_of is true for an empty list, so an order whose dishes aren't known yet must be ruled out
  // first.
  return !dishes_.empty() &&
         std::ranges::all_of(dishes_, [](const OrderedDish& dish) { return dish.Total().IsMax(); });
}

// --- the two kinds ---

template <typename Kind>
void StepOrderOf<Kind>::SetCustomer(wire::Id<typename Kind::Customer> id) {
  customer_id = uint64_t{id};
  const auto* customer = master::Find(id);
  // Without a master row the id is set, but look, name and messages stay as they were.
  if (!customer) return;
  character_id = customer->_character_asset_id;
  customer_name = customer->_name;
  order_message = customer->_words;
  clear_message = customer->_order_result_words;
}

template <typename Kind>
void StepOrderOf<Kind>::UpdateCustomer(const typename Kind::Guest& arrival) {
  arrival_customer_id = uint64_t{arrival._id};
  return_time_ = arrival._return_datetime;
  close_time = arrival._close_datetime;
  status_ = CustomerStatus{arrival._customer_status};
  is_help = arrival._help_flag;
  is_closed = arrival._closed_display_flag;
  SetCustomer(Kind::CustomerOf(arrival));
  // Must come after the status and return time are set, because both calls read them.
  is_there = IsTaken() || IsExpired();
}

// Adds unknown dishes and updates known ones, found by order_id; it removes none.
template <typename Kind>
template <typename Order>
void StepOrderOf<Kind>::Merge(const std::vector<const Order*>& orders) {
  for (const Order* order : orders) {
    auto dish = std::ranges::find(dishes_, uint64_t{order->_id}, &OrderedDish::order_id);
    if (dish == dishes_.end()) {
      const auto* row = master::Find(Kind::WishOf(*order));
      // Without the master row the wanted counts are unknown, so the order is left out.
      if (!row) continue;
      dishes_.push_back({uint64_t{order->_id},
                         row->_dish_id,
                         {{{0, row->_dish_count_by_step_1},
                           {0, row->_dish_count_by_step_2},
                           {0, row->_dish_count_by_step_3}}}});
      // push_back may move the elements and invalidate the iterator, so it is set anew.
      dish = std::prev(dishes_.end());
    }
    const bool done[] = {order->_clear_flag_by_step_1, order->_clear_flag_by_step_2,
                         order->_clear_flag_by_step_3};
    for (size_t step = 0; step < dish->steps.size(); ++step) {
      // A step has no partial count: with 2, 3 and 4 wanted and just the first flag set, the
      // delivered counts are 2, 0 and 0.
      dish->steps[step].now = done[step] ? dish->steps[step].max : 0;
    }
  }
}

template <typename Kind>
HelpOrderOf<Kind>::HelpOrderOf(const typename Kind::Help& help, const typename Kind::OtherGuest& arrival,
                               std::string user_name) {
  // The base class depends on Kind, so its members are found only through this->.
  this->help_id = uint64_t{help._id};
  this->has_helped = help._delivery_count > 0;
  this->target_user_id = help._target_user_id;
  this->target_user_name = std::move(user_name);
  this->arrival_customer_id = uint64_t{arrival._id};
  this->return_time_ = arrival._return_datetime;
  this->close_time = arrival._close_datetime;
  this->status_ = CustomerStatus{arrival._customer_status};
  this->is_help = true;
  this->SetCustomer(Kind::CustomerOf(arrival));
  this->is_there = true;
}

template <typename Kind>
bool HelpOrderOf<Kind>::IsTaken() const {
  return this->arrival_customer_id != 0 && this->return_time_ > base::DateTime::Min();
}

// Null changes nothing but the status, so the last known times and dishes remain. Otherwise the
// dishes are replaced as a whole, not merged; is_seen, has_helped and the customer's texts are
// kept.
template <typename Kind>
void HelpOrderOf<Kind>::Follow(const HelpOrderOf* news) {
  this->status_ = news ? news->status_ : CustomerStatus::Timeup;
  if (!news) return;
  this->return_time_ = news->return_time_;
  this->close_time = news->close_time;
  this->dishes_ = news->dishes_;
}

template <typename Kind>
HelpOrderOf<Kind>::List HelpOrderOf<Kind>::FromReply(const wire::List<typename Kind::Help>& helps,
                                                     const wire::List<typename Kind::OtherGuest>& arrivals,
                                                     const wire::List<typename Kind::OtherOrder>& orders,
                                                     const wire::List<wire::Other>* players) {
  const auto with_id = [](const auto& records, wire::AnyId id) {
    const auto found =
        std::ranges::find(records, uint64_t{id}, [](const auto& record) { return record->_id; });
    return found == records.end() ? nullptr : *found;
  };
  List made;
  for (const auto& help : helps) {
    const auto arrival_id = Kind::GuestOf(*help);
    const auto arrival = with_id(arrivals, arrival_id);
    const auto owner = players ? with_id(*players, help->_target_user_id) : nullptr;
    // Without a list of players a missing owner is accepted, and the name is left empty below.
    if (!arrival || (players && !owner)) continue;

    std::vector<const typename Kind::OtherOrder*> dishes;
    for (const auto& order : orders) {
      if (Kind::GuestOf(*order) == arrival_id) dishes.push_back(order.get());
    }
    if (dishes.empty()) continue;
    made.push_back(std::make_shared<HelpOrderOf>(*help, *arrival, owner ? owner->_user_name : ""));
    // The constructor sets the visit but no dishes, so they are added here.
    made.back()->UpdateOrders(dishes);
  }
  return made;
}

// The template bodies are in this source file, so a further kind needs its own lines here, or its
// users won't link.
template class StepOrderOf<SpecialKind>;
template class StepOrderOf<VipKind>;
template class HelpOrderOf<SpecialKind>;
template class HelpOrderOf<VipKind>;

}  // namespace state
