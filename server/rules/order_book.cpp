/*
 * Runs an order from its acceptance to the end of the visit. Take creates the order rows; Deliver
 * checks the requested step, settles stock and pay with the person delivering and passes on to
 * Serve, which sets the flags and, once the last one is set, sends rewards, thanks the helpers and
 * closes the visit. Help is recorded on two sides: the owner's call row lists who was asked, and a
 * row with each friend counts what they brought. The tables and columns come from Kind, so both
 * kinds of guest share this code.
 */
#include "server/rules/order_book.h"

#include <algorithm>
#include <utility>

#include "server/rules/dishes.h"
#include "server/rules/helps.h"
#include "server/rules/others.h"
#include "server/rules/wealth.h"
#include "wire/rules/uptension.h"

namespace server {
namespace {

constexpr size_t kOldVisits = 20;  // kept for the list of finished orders

// Pointers to the flag members, so that step n is reached as index n - 1. kWanted has the same
// order, which lets one index serve both.
template <typename Order>
constexpr bool Order::*kDone[] = {&Order::_clear_flag_by_step_1, &Order::_clear_flag_by_step_2,
                                  &Order::_clear_flag_by_step_3};
template <typename Wish>
constexpr int32_t Wish::*kWanted[] = {&Wish::_dish_count_by_step_1, &Wish::_dish_count_by_step_2,
                                      &Wish::_dish_count_by_step_3};

}  // namespace

// --- the book ---

template <typename Kind>
auto OrderBook<Kind>::Get(wire::Id<Guest> id) const -> const Guest& {
  const Guest* guest = Kind::Guests(owner_).Find(id);
  RefuseIf(!guest, ResponseCode::CustomerStatusTimeuped);
  return *guest;
}

template <typename Kind>
auto OrderBook<Kind>::GetHere(wire::Id<Guest> id) const -> const Guest& {
  const Guest& guest = Get(id);
  RefuseIf(guest._customer_status == CustomerStatus::Clear, ResponseCode::CustomerStatusCleared);
  // The guest of an owner who is offline may have left without the row having been updated.
  RefuseIf(!IsHere(guest) || guest._return_datetime <= owner_.now, ResponseCode::CustomerStatusTimeuped);
  return guest;
}

template <typename Kind>
auto OrderBook<Kind>::OrdersOf(wire::Id<Guest> guest) const -> std::vector<const Order*> {
  return Kind::Orders(owner_).Where([&](const Order& order) { return Kind::GuestOf(order) == guest; });
}

// A row with the flags true, false, false yields steps 2 and 3 with the counts of its wish; a
// finished row yields nothing. An empty result therefore means that nothing is left to deliver.
template <typename Kind>
std::vector<OpenStep> OrderBook<Kind>::OpenSteps(wire::Id<Guest> guest) const {
  std::vector<OpenStep> open;
  for (const Order* order : OrdersOf(guest)) {
    const auto& wish = Kind::Wishes(owner_.tables).Get(Kind::WishOf(*order));
    for (int32_t step = 1; step <= 3; ++step) {
      if (!(order->*kDone<Order>[step - 1]))
        open.push_back({uint64_t{order->_id}, step, wish.*kWanted<typename Kind::Wish>[step - 1]});
    }
  }
  return open;
}

template <typename Kind>
void OrderBook<Kind>::Take(const Guest& guest) {
  Kind::Guests(owner_).Change(guest)._customer_status = static_cast<int32_t>(CustomerStatus::Received);
  for (const auto& wish : Kind::Wishes(owner_.tables)) {
    if (Kind::CustomerOf(*wish) != Kind::CustomerOf(guest)) continue;
    Order order;
    Kind::GuestOf(order) = guest._id;
    Kind::WishOf(order) = wish->_id;
    // Compiled in only for order rows that have an owner column.
    if constexpr (requires { order._user_id; }) order._user_id = owner_.id;
    Kind::Orders(owner_).Add(std::move(order));
  }
}

// The guest's row stays, marked with the outcome, until ForgetOldVisits removes it.
template <typename Kind>
void OrderBook<Kind>::EndVisit(const Guest& guest, CustomerStatus how) {
  Guest& gone = Kind::Guests(owner_).Change(guest);
  gone._customer_status = static_cast<int32_t>(how);
  gone._close_datetime = owner_.now;
  EndRests(owner_);
}

template <typename Kind>
void OrderBook<Kind>::ForgetOldVisits() {
  const auto over = Kind::Guests(owner_).Where([](const Guest& guest) { return !IsHere(guest); });
  // With 23 finished visits, i takes the values 0 to 2, so the first three go; with 20 or fewer,
  // none. The sum on the left avoids size() - kOldVisits, which would wrap around for short lists.
  // Orders and the call are found through the guest's id, so the guest's row goes last.
  for (size_t i = 0; i + kOldVisits < over.size(); ++i) {
    for (const Order* order : OrdersOf(over[i]->_id)) Kind::Orders(owner_).Remove(*order);
    if (const auto* call = owner_.order_calls.Find(&wire::UserOrderCall::_guest_id, uint64_t{over[i]->_id}))
      owner_.order_calls.Remove(*call);
    Kind::Guests(owner_).Remove(*over[i]);
  }
}

// --- deliveries ---

template <typename Kind>
Delivered OrderBook<Kind>::Deliver(Player& by, wire::Id<Order> id, int32_t step) {
  const Order& order = Kind::Orders(owner_).Get(id);
  const Guest& guest = GetHere(Kind::GuestOf(order));
  // Tested before the search, so that step 4 is refused as an invalid request and not as a
  // completed delivery.
  RefuseIf(step < 1 || step > 3, ResponseCode::BaseInvalidRequestParam);
  const auto open = OpenSteps(guest._id);
  // Steps may be delivered in any order. One that is in range but not in the open list already has
  // its flag set. The count comes from the wish, not from the request.
  const auto wanted =
      std::ranges::find_if(open, [&](const OpenStep& each) { return each.order == id && each.step == step; });
  RefuseIf(wanted == open.end(), ResponseCode::CustomerDeliveryCompleted);

  const auto& wish = Kind::Wishes(owner_.tables).Get(Kind::WishOf(order));
  const wire::Dish& dish = owner_.tables.dishes.Get(wish._dish_id);
  // Stock, grade, chance and pay are those of `by`, who may be a friend; the guest and the order
  // belong to the owner.
  TakeDish(by, dish._id, wanted->count);
  const Earned worth = WorthOf(by, dish, wanted->count);
  // Drawn before Serve, because finishing the order there may begin an uptension for the owner,
  // which must not change the bonus of the delivery that caused it.
  const auto mood =
      wire::rules::GetDeliveryResult(GradeOf(by, dish._id), IsUptension(by), by.chance.Draw(0, 99));
  const Earned bonus{wire::rules::GetBonus(worth.coins, mood), wire::rules::GetBonus(worth.exp, mood)};
  EarnCoins(by, int64_t{worth.coins} + bonus.coins);
  EarnExp(by, int64_t{worth.exp} + bonus.exp);
  const Progress progress = Serve(by, *wanted);
  const bool is_vip = Kind::Type == wire::CustomerKind::Vip;
  return {progress, worth, bonus, is_vip ? EarnEventPoints(by, dish, wanted->count) : EventPoints{}};
}

template <typename Kind>
Progress OrderBook<Kind>::Serve(Player& by, const OpenStep& brought) {
  Order& order = Kind::Orders(owner_).Change(Kind::Orders(owner_).Get(brought.order));
  // Get doesn't check whether the visit is over; Deliver has done so through GetHere.
  const Guest& guest = Get(Kind::GuestOf(order));
  const auto done = kDone<Order>[brought.step - 1];
  order.*done = true;
  order._clear_flag = std::ranges::all_of(kDone<Order>, [&](auto step) { return order.*step; });
  // Found only if `by` has a help row for this guest. The old count is compared, so the footprint
  // is left at the first delivery only.
  if (const Help* part = Kind::Helps(by).Find(Kind::GuestOfHelp, guest._id)) {
    if (Kind::Helps(by).Change(*part)._delivery_count++ == 0)
      LeaveFootprint(owner_, Kind::HelpFootprint, by.id, owner_.now);
  }

  const auto all = OrdersOf(guest._id);
  // step_done compares the same step across all of the guest's orders. With two dishes, step 1 of
  // one of them isn't enough; step 1 of both is, whatever their steps 2 and 3 look like.
  Progress progress{
      .step_done = std::ranges::all_of(all, [&](const Order* other) { return other->*done; }),
      .all_done = std::ranges::all_of(all, [](const Order* other) { return other->_clear_flag; })};
  const auto customer = Kind::CustomerOf(guest);
  for (const auto& step : Kind::Steps(owner_.tables)) {
    if (progress.step_done && Kind::CustomerOf(*step) == customer && step->_step == brought.step)
      SendRewards(owner_, Kind::StepReward, step->_id);
  }
  if (progress.all_done) {
    SendRewards(owner_, Kind::Reward, customer);
    ThankFriends(guest);
    EndVisit(guest, CustomerStatus::Clear);
    progress.uptension_begins = FinishOrder(owner_, Kind::Type, customer);
  }
  return progress;
}

// --- friends ---

template <typename Kind>
void OrderBook<Kind>::CallFriends(const Guest& guest) {
  std::vector<Player*> friends;
  for (const wire::UserFriend* row : owner_.friends.Everything()) {
    if (Player* other = FindOther(owner_, row->_friend_user_id)) friends.push_back(other);
  }
  Call(guest, friends);
}

// Writes to both sides: the ids of the friends into the owner's call, and a help row with the
// owner's id and the guest's id into each friend's rows. Helpers needs both to find its way back.
template <typename Kind>
void OrderBook<Kind>::Call(const Guest& guest, const std::vector<Player*>& friends) {
  Kind::Guests(owner_).Change(guest)._help_flag = true;
  wire::UserOrderCall& call =
      owner_.order_calls.Add({._guest_id = uint64_t{guest._id}, ._called = owner_.now});
  call._asked.clear();
  for (Player* other : friends) {
    Help part{._target_user_id = owner_.id, ._received_datetime = owner_.now};
    Kind::GuestOf(part) = guest._id;
    Kind::Helps(*other).Add(std::move(part));
    call._asked.push_back(other->id);
  }
}

template <typename Kind>
auto OrderBook<Kind>::Helpers(wire::Id<Guest> guest) const -> std::vector<Helper> {
  std::vector<Helper> helpers;
  const auto* call = owner_.order_calls.Find(&wire::UserOrderCall::_guest_id, uint64_t{guest});
  if (!call) return helpers;
  // Being asked isn't enough: a friend who can't be found or no longer has a help row for this
  // guest is left out.
  for (const uint64_t id : call->_asked) {
    Player* who = FindOther(owner_, id);
    const Help* part = who ? Kind::Helps(*who).Find(Kind::GuestOfHelp, guest) : nullptr;
    if (part) helpers.push_back({who, part});
  }
  return helpers;
}

// Each helper gets a present, and the one who delivered most gets another one.
template <typename Kind>
void OrderBook<Kind>::ThankFriends(const Guest& guest) {
  // Points into `helpers`, which must not change while this is in use. With counts of 4, 0 and 4,
  // the first and third friend get the join reward, and the first is also the best, since a tie
  // doesn't replace the earlier one.
  const Helper* best = nullptr;
  const auto helpers = Helpers(guest._id);
  for (const Helper& helper : helpers) {
    if (helper.part->_delivery_count == 0) continue;
    SendRewards(*helper.who, Kind::JoinReward, Kind::CustomerOf(guest), {}, owner_.id);
    if (!best || helper.part->_delivery_count > best->part->_delivery_count) best = &helper;
  }
  if (!best) return;
  Kind::Helps(*best->who).Change(*best->part)._mvp_flag = true;
  SendRewards(*best->who, Kind::MvpReward, Kind::CustomerOf(guest), {}, owner_.id);
}

// The member functions are defined in this .cpp, so other sources can only link to the kinds
// instantiated here. A new Kind needs its own line.
template class OrderBook<SpecialGuests>;
template class OrderBook<VipGuests>;

}  // namespace server
