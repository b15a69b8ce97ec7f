// Special guests and VIPs. They order up to three dishes, and of each a number in three steps.

#include "server/deliveries.h"
#include "server/dishes.h"
#include "server/guests.h"
#include "server/requests.h"
#include "server/wealth.h"
#include "wire/api/customer.h"
#include "wire/rules/up_tension.h"

namespace server {
namespace {

constexpr size_t kOldVisits = 20;  // of each kind, for the list of finished orders

// The flags of the three steps as pointers to members, so that a step from 1 to 3 picks its field
// with [step - 1]. As a template it serves the orders of both kinds of guests.
template <typename Order>
constexpr bool Order::*kDone[] = {&Order::_clear_flag_by_step_1, &Order::_clear_flag_by_step_2,
                                  &Order::_clear_flag_by_step_3};
// How many dishes each step wants, in the same order as kDone, since Deliver uses one index for
// both.
template <typename Wish>
constexpr int32_t Wish::*kWanted[] = {&Wish::_dish_count_by_step_1, &Wish::_dish_count_by_step_2,
                                      &Wish::_dish_count_by_step_3};

// Here and below, Kind is SpecialGuests or VipGuests. It names the tables and row types of its
// guests and reads the fields that are called differently in each, so that the code for a visit is
// written once.
template <typename Kind>
std::vector<const typename Kind::Order*> OrdersOf(const Player& player, const typename Kind::Guest& guest) {
  return Kind::Orders(player).Where([&](const auto& order) { return Kind::GuestOf(order) == guest._id; });
}

// --- coming ---

bool IsDue(const Player&, const wire::UserSpecialCustomerCondition& condition) {
  // Special guests come by points and VIPs by the clock; the overloads let LetCome and Call ask
  // both in the same way.
  return condition._next_arrival_point >= wire::ValueDefine::SpecialCustomer::MaxArrivalPoint;
}
bool IsDue(const Player& player, const wire::UserVipCustomerCondition& condition) {
  return condition._next_arrival_datetime <= player.now;
}

// The wait for the next visit starts anew when the guest comes: from zero points here, and with a
// full pause from now for a VIP.
void Begin(const Player&, wire::UserSpecialCustomerCondition& condition) {
  condition._next_arrival_point = 0;
}
void Begin(const Player& player, wire::UserVipCustomerCondition& condition) {
  condition._next_arrival_datetime = player.now + player.tables.vip_pause;
}

// How many more may come.
template <typename Kind>
int32_t Places(const Player& player) {
  // VIPs are limited just by their number of conditions, while special guests have a limit that
  // belongs to the player. The result can be zero or less, and callers treat both as full.
  const int32_t most = Kind::Type == wire::SymbolDefine::Customer::Vip
                           ? static_cast<int32_t>(player.vip_conditions.Everything().size())
                           : LimitsOf(player)._special_customer_limit;
  return most - CountGuests<Kind>(player);
}

// Turns each condition that is due and has no visit into a guest, as long as there are places.
template <typename Kind>
void LetCome(Player& player) {
  int32_t places = Places<Kind>(player);
  for (const auto* condition : Kind::Conditions(player).Everything()) {
    // A condition that still names a visit isn't free, even if that visit is over: the person is
    // resting.
    if (Kind::GuestOf(*condition) != 0 || !IsDue(player, *condition)) continue;
    const auto* person = PersonOf<Kind>(player, *condition);
    if (!person) continue;
    auto& next = Kind::Conditions(player).Change(*condition);
    // The place is counted down even when there is none, which only makes the number more
    // negative. A VIP has no points to take back and simply stays due, so the next request tries
    // again.
    if (places-- <= 0) {
      // Next time, with the first coin after a place is free.
      if constexpr (requires { next._next_arrival_point; }) --next._next_arrival_point;
      continue;
    }
    typename Kind::Guest guest{._return_datetime = player.now + person->_return_time,
                               ._customer_status = static_cast<int32_t>(CustomerStatus::Coming)};
    // The person is written to both rows: the guest needs it to find wishes and rewards, the
    // condition to know who came.
    Kind::CustomerOf(guest) = Kind::CustomerOf(next) = person->_id;
    // The new guest's id in the condition marks it as taken, which keeps the next call from
    // letting the same person in twice.
    Kind::GuestOf(next) = Kind::Guests(player).Add(std::move(guest))._id;
    Begin(player, next);
  }
}

template <typename Kind>
wire::List<typename Kind::Guest> GuestsHere(const Player& player) {
  return ListOf(Kind::Guests(player),
                Kind::Guests(player).Where([](const auto& guest) { return IsHere(guest); }));
}

wire::ResponseCustomerComingSpecial ComingSpecial(Player& player, const wire::RequestCustomerComingSpecial&) {
  LetCome<SpecialGuests>(player);
  return {player.special_conditions.All(), GuestsHere<SpecialGuests>(player)};
}

// The number of places is worked out after LetCome, so it already leaves out those who have just
// come.
wire::ResponseCustomerComingVip ComingVip(Player& player, const wire::RequestCustomerComingVip&) {
  LetCome<VipGuests>(player);
  return {player.vip_conditions.All(), GuestsHere<VipGuests>(player), Places<VipGuests>(player)};
}

// An item makes one person due, who may even be resting.
template <typename Kind>
void Call(Player& player, wire::Id<wire::ItemCafe> item_id, wire::SymbolDefine::CafeEffectable effect,
          ResponseCode full, const auto& make_due) {
  const wire::ItemCafe* item = player.tables.cafe_items.Find(item_id);
  // The effect must fit the kind, so an item that calls VIPs can't be used to call a special
  // guest.
  RefuseIf(!item || effect != item->_cafe_effectable_type, ResponseCode::BaseInvalidRequestParam);
  auto& conditions = Kind::Conditions(player);
  auto away = conditions.Where([&](const auto& condition) {
    const auto* visit = Kind::Guests(player).Find(Kind::GuestOf(condition));
    // Leaves those who have a person to send, aren't here and aren't due already, for whom the
    // item would do nothing.
    return PersonOf<Kind>(player, condition) && !(visit && IsHere(*visit)) && !IsDue(player, condition);
  });
  // Checked before the item is paid, so a call that can't succeed costs nothing.
  RefuseIf(away.empty() || Places<Kind>(player) <= 0, full);
  PayItem(player, wire::SymbolDefine::Wealth::ItemCafes, item->_id, 1);
  auto& called = conditions.Change(*player.chance.Pick(away));
  // Cutting the link to the last visit ends the rest, since LetCome passes over conditions that
  // have one. The guest doesn't come here but with the next request for arrivals.
  Kind::GuestOf(called) = 0;
  make_due(called);
}

wire::ResponseCustomerCallSpecialByItem CallSpecial(Player& player,
                                                    const wire::RequestCustomerCallSpecialByItem& request) {
  Call<SpecialGuests>(player, request._item_cafe_id, wire::SymbolDefine::CafeEffectable::SpecialCustomerCall,
                      ResponseCode::CustomerSpecialCanNotComing, [](auto& condition) {
                        // Exactly the number of points at which IsDue says yes.
                        condition._next_arrival_point = wire::ValueDefine::SpecialCustomer::MaxArrivalPoint;
                      });
  return {player.special_conditions.All(), player.items.Changed()};
}

wire::ResponseCustomerCallVipByItem CallVip(Player& player,
                                            const wire::RequestCustomerCallVipByItem& request) {
  Call<VipGuests>(player, request._item_cafe_id, wire::SymbolDefine::CafeEffectable::VipCustomerCall,
                  ResponseCode::CustomerVipCanNotComing,
                  [&](auto& condition) { condition._next_arrival_datetime = player.now; });
  return {player.vip_conditions.All(), player.items.Changed()};
}

// --- ordering ---

template <typename Kind>
const typename Kind::Guest& FindGuest(const Player& player, wire::Id<typename Kind::Guest> id) {
  // A visit that isn't in the table gets the same answer as one whose time is up; ForgetOldVisits
  // may have removed it.
  const auto* guest = Kind::Guests(player).Find(id);
  RefuseIf(!guest, ResponseCode::CustomerStatusTimeuped);
  return *guest;
}

template <typename Kind>
void RefuseIfOver(const typename Kind::Guest& guest) {
  // Asked first, so that a guest who got everything is reported as cleared and not as out of time.
  RefuseIf(CustomerStatus::Clear == guest._customer_status, ResponseCode::CustomerStatusCleared);
  RefuseIf(!IsHere(guest), ResponseCode::CustomerStatusTimeuped);
}

// The player takes the order.
template <typename Kind, typename Reply, typename Request>
Reply Touch(Player& player, const Request& request) {
  const auto& guest = FindGuest<Kind>(player, Kind::GuestOf(request));
  RefuseIfOver<Kind>(guest);
  // Orders are written down on the first touch only. A second touch finds the guest as Received
  // and returns the same orders without doubling them.
  if (CustomerStatus::Coming == guest._customer_status) {
    Kind::Guests(player).Change(guest)._customer_status = static_cast<int32_t>(CustomerStatus::Received);
    for (const auto& wish : Kind::Wishes(player.tables)) {
      // The wishes of all persons of this kind are in one table; each one of this guest becomes an
      // order of its own.
      if (Kind::CustomerOf(*wish) != Kind::CustomerOf(guest)) continue;
      typename Kind::Order order;
      Kind::GuestOf(order) = guest._id;
      Kind::WishOf(order) = wish->_id;
      // Compiled only for the kind of order that has this field.
      if constexpr (requires { order._user_id; }) order._user_id = player.id;
      Kind::Orders(player).Add(std::move(order));
    }
  }
  return {Kind::Guests(player).Share(guest), ListOf(Kind::Orders(player), OrdersOf<Kind>(player, guest))};
}

// Also of a visit that is over: the list of finished orders asks for it.
template <typename Kind, typename Reply, typename Request>
Reply Detail(Player& player, const Request& request) {
  const auto& guest = FindGuest<Kind>(player, Kind::GuestOf(request));
  return {ListOf(Kind::Orders(player), OrdersOf<Kind>(player, guest))};
}

// Nobody helps yet.
template <typename Kind, typename Reply, typename Request>
Reply Helpers(Player& player, const Request& request) {
  const auto& guest = FindGuest<Kind>(player, Kind::GuestOf(request));
  Reply reply{Kind::Guests(player).Share(guest), ListOf(Kind::Orders(player), OrdersOf<Kind>(player, guest))};
  // The lists are set to empty ones, so the reply has them even though there is nobody to put in.
  reply._other_list.clear();
  reply._other_equip_avatar_costume_list.clear();
  // The two replies name their list of helps differently, and the compiler keeps the branch that
  // fits.
  if constexpr (requires { reply._other_arrival_vip_customer_help_list; }) {
    reply._other_arrival_vip_customer_help_list.clear();
  } else {
    reply._other_arrival_special_customer_help_list.clear();
  }
  return reply;
}

// --- leaving ---

// The player ended the visit and needn't be told.
template <typename Kind>
void Leave(Player& player, const typename Kind::Guest& guest, CustomerStatus how) {
  auto& gone = Kind::Guests(player).Change(guest);
  gone._customer_status = static_cast<int32_t>(how);
  gone._close_datetime = player.now;
  // Marks the end as told, so TellEnds passes over this visit.
  gone._closed_display_flag = true;
  EndRests(player);
}

template <typename Kind, typename Reply, typename Request>
Reply SendAway(Player& player, const Request& request) {
  const auto& guest = FindGuest<Kind>(player, Kind::GuestOf(request));
  RefuseIfOver<Kind>(guest);
  RefuseIf(guest._help_flag, ResponseCode::CustomerNotForceClosedSpecial);
  // Ends like a visit whose time ran out: no rewards, and what was already delivered isn't given
  // back.
  Leave<Kind>(player, guest, CustomerStatus::Timeup);
  return {Kind::Conditions(player).All(), Kind::Guests(player).Share(guest)};
}

// --- delivering ---

template <typename Kind, typename Reply, typename Request>
Reply Deliver(Player& player, const Request& request) {
  const auto& order = Kind::Orders(player).Get(Kind::OrderOf(request));
  const auto& guest = FindGuest<Kind>(player, Kind::GuestOf(order));
  RefuseIfOver<Kind>(guest);
  // Must come before the step is used as an index, because the arrays have just three entries.
  RefuseIf(request._step < 1 || request._step > 3, ResponseCode::BaseInvalidRequestParam);
  const auto done = kDone<typename Kind::Order>[request._step - 1];
  // Each step of an order is delivered once. The steps before it aren't checked, so they may come
  // in any order.
  RefuseIf(order.*done, ResponseCode::CustomerDeliveryCompleted);

  const typename Kind::Wish& wish = Kind::Wishes(player.tables).Get(Kind::WishOf(order));
  const wire::Dish& dish = player.tables.dishes.Get(wish._dish_id);
  // The number comes from the wish and not from the request, so the player can't choose it.
  const int32_t count = wish.*kWanted<typename Kind::Wish>[request._step - 1];
  TakeDish(player, dish._id, count);
  auto& delivered = Kind::Orders(player).Change(order);
  delivered.*done = true;
  // The order is finished when all three flags are set, whichever came last.
  delivered._clear_flag =
      std::ranges::all_of(kDone<typename Kind::Order>, [&](auto step) { return delivered.*step; });

  const Earned worth = WorthOf(player, dish, count);
  // The draw from 0 to 99 decides, together with the dish's grade and whether up-tension runs, how
  // well the delivery went and so how large the bonus is.
  const auto mood = wire::rules::GetDeliveryResult(GradeOf(player, dish._id), IsUpTension(player),
                                                   player.chance.Draw(0, 99));
  const Earned bonus{wire::rules::GetBonus(worth.coins, mood), wire::rules::GetBonus(worth.exp, mood)};
  // Widened to 64 bits before adding, so the sum of base and bonus can't overflow.
  EarnCoins(player, int64_t{worth.coins} + bonus.coins);
  EarnExp(player, int64_t{worth.exp} + bonus.exp);

  // Read after the flag was set, so the checks below include this delivery.
  const auto all = OrdersOf<Kind>(player, guest);
  // True when every order of the guest has this step. With three dishes, step 1 is done by the
  // third delivery for step 1. A repeated step is refused above, so this happens once per step and
  // its reward is sent once.
  const bool step_done = std::ranges::all_of(all, [&](const auto* other) { return other->*done; });
  const bool all_done = std::ranges::all_of(all, [](const auto* other) { return other->_clear_flag; });
  for (const auto& step : Kind::Steps(player.tables)) {
    if (step_done && Kind::CustomerOf(*step) == Kind::CustomerOf(guest) && step->_step == request._step)
      SendRewards(player, Kind::StepReward, step->_id);
  }
  bool begins = false;
  if (all_done) {
    // Reached by the very last delivery of the visit, which is also the last of its step: the
    // step's rewards are sent first, then those for the whole order.
    SendRewards(player, Kind::Reward, Kind::CustomerOf(guest));
    Leave<Kind>(player, guest, CustomerStatus::Clear);
    // Says whether this finished order starts up-tension, which the reply passes on below.
    begins = FinishOrder(player, Kind::Type, Kind::CustomerOf(guest));
  }

  Reply reply{player.user.Share(), Kind::Conditions(player).All(), Kind::Guests(player).Share(guest),
              ListOf(Kind::Orders(player), all)};
  // Event points are earned only for the kind whose reply has fields for them.
  if constexpr (requires { reply._base_event_point; }) {
    const EventPoints points = EarnEventPoints(player, dish, count);
    reply._user_event_point_list = player.event_points.Changed();
    reply._base_event_point = points.base;
    reply._bonus_event_point = points.bonus;
  }
  reply._user_dish_list = player.dishes.Changed();
  reply._base_coin = worth.coins;
  reply._base_exp = worth.exp;
  reply._bonus_coin = bonus.coins;
  reply._bonus_exp = bonus.exp;
  // Tells of the step as a whole and not of this one order, so it is false while another dish
  // still lacks the step.
  reply._step_reward = step_done;
  reply._uptension_period_datetime = player.uptension->_effect_period_datetime;
  reply._uptension_start = begins;
  return reply;
}

// --- the whole list ---

// Forgets the oldest visits that are over and long told, with their orders.
template <typename Kind>
void ForgetOldVisits(Player& player) {
  const auto over = Kind::Guests(player).Where([](const auto& guest) { return !IsHere(guest); });
  // Written as a sum because size() is unsigned and a subtraction would wrap around for short
  // lists. With 23 visits over, the first 3 go; with 20 or fewer, none.
  for (size_t i = 0; i + kOldVisits < over.size(); ++i) {
    // The orders are found through the guest, so they are removed before it.
    for (const auto* order : OrdersOf<Kind>(player, *over[i])) Kind::Orders(player).Remove(*order);
    Kind::Guests(player).Remove(*over[i]);
  }
}

// Visits that ended without the player's doing. Each is told once: every mention makes a notice and sends a
// figure home.
template <typename Kind>
wire::List<typename Kind::Guest> TellEnds(Player& player) {
  const auto ended = Kind::Guests(player).Where(
      [](const auto& guest) { return !IsHere(guest) && !guest._closed_display_flag; });
  // The list was gathered before the flags are set, so it stays whole, and the next call finds
  // these visits told.
  for (const auto* guest : ended) Kind::Guests(player).Change(*guest)._closed_display_flag = true;
  return ListOf(Kind::Guests(player), ended);
}

wire::ResponseCustomerGetList GetList(Player& player, const wire::RequestCustomerGetList&) {
  // Forgetting comes first, so the lists below don't contain visits or orders that are gone.
  ForgetOldVisits<SpecialGuests>(player);
  ForgetOldVisits<VipGuests>(player);
  // Taken before the reply is filled, so the guests in the full lists carry their new flags too.
  auto special_ends = TellEnds<SpecialGuests>(player);
  auto vip_ends = TellEnds<VipGuests>(player);
  return {
      ._takeout_customer_condition_list = player.takeout_conditions.All(),
      ._arrival_takeout_customer_list = player.takeout_guests.All(),
      ._special_customer_condition_list = player.special_conditions.All(),
      ._arrival_special_customer_list = player.special_guests.All(),
      ._arrival_special_customer_order_list = player.special_orders.All(),
      ._closed_special_customer_list = std::move(special_ends),
      ._vip_customer_condition_list = player.vip_conditions.All(),
      ._arrival_vip_customer_list = player.vip_guests.All(),
      ._arrival_vip_customer_order_list = player.vip_orders.All(),
      ._closed_vip_customer_list = std::move(vip_ends),
      ._uptension_period_datetime = player.uptension->_effect_period_datetime,
  };
}

}  // namespace

// The shared handlers are templates, so each is added twice, once for special guests and once for
// VIPs, with the reply and request types of that kind.
void AddOrders(Requests& requests) {
  using namespace wire;
  requests.Add(GetList);
  requests.Add(ComingSpecial);
  requests.Add(ComingVip);
  requests.Add(CallSpecial);
  requests.Add(CallVip);
  requests.Add(Touch<SpecialGuests, ResponseCustomerTouchSpecial, RequestCustomerTouchSpecial>);
  requests.Add(Touch<VipGuests, ResponseCustomerTouchVip, RequestCustomerTouchVip>);
  requests.Add(
      Detail<SpecialGuests, ResponseCustomerGetSpecialOrderDetail, RequestCustomerGetSpecialOrderDetail>);
  requests.Add(Detail<VipGuests, ResponseCustomerGetVipOrderDetail, RequestCustomerGetVipOrderDetail>);
  requests.Add(Helpers<SpecialGuests, ResponseCustomerGetSendedSpecialHelpByCustomer,
                       RequestCustomerGetSendedSpecialHelpByCustomer>);
  requests.Add(Helpers<VipGuests, ResponseCustomerGetSendedVipHelpByCustomer,
                       RequestCustomerGetSendedVipHelpByCustomer>);
  requests.Add(
      SendAway<SpecialGuests, ResponseCustomerForceClosedSpecial, RequestCustomerForceClosedSpecial>);
  requests.Add(SendAway<VipGuests, ResponseCustomerForceClosedVip, RequestCustomerForceClosedVip>);
  requests.Add(Deliver<SpecialGuests, ResponseCustomerDeliverySpecial, RequestCustomerDeliverySpecial>);
  requests.Add(Deliver<VipGuests, ResponseCustomerDeliveryVip, RequestCustomerDeliveryVip>);
}

}  // namespace server
