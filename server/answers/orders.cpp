// Special guests and VIPs, who order up to three dishes, each in three steps.

#include <cstdint>
#include <utility>

#include "server/answers/requests.h"
#include "server/rules/neighbours.h"
#include "server/rules/order_book.h"
#include "server/rules/wealth.h"
#include "wire/api/customer.h"

namespace server {
namespace {

// --- arriving ---

bool IsDue(const Player&, const wire::UserSpecialCustomerCondition& condition) {
  // Special guests come by points, not by time. The player is taken but unused, so that LetCome
  // and Call can ask the same question for both kinds of guest.
  return condition._next_arrival_point >= wire::values::SpecialCustomer::MaxArrivalPoint;
}
bool IsDue(const Player& player, const wire::UserVipCustomerCondition& condition) {
  // A VIP is due from the very second of the stored time, which is why CallVip can make one due by
  // storing the present moment.
  return condition._next_arrival_datetime <= player.now;
}

void Begin(const Player&, wire::UserSpecialCustomerCondition& condition) {
  // Starts again from zero, so points above the maximum aren't carried over to the next visit.
  condition._next_arrival_point = 0;
}
void Begin(const Player& player, wire::UserVipCustomerCondition& condition) {
  // The pause is counted from the arrival, not from the end of the visit. It therefore runs while
  // the VIP is still here, and LetCome separately checks that the last visit is no longer linked.
  condition._next_arrival_datetime = player.now + player.tables.vip_pause;
}

// How many more guests can come.
template <typename Kind>
int32_t Places(const Player& player) {
  // VIPs have no limit of their own: there are as many places as VIP conditions. With 3 conditions
  // and 1 guest counted, 2 places are left. Special guests share a limit that depends on the
  // player.
  const int32_t most = Kind::Type == wire::CustomerKind::Vip
                           ? static_cast<int32_t>(player.vip_conditions.Everything().size())
                           : LimitsOf(player)._special_customer_limit;
  return most - CountGuests<Kind>(player);
}

// Turns each condition that is due into a guest, as long as there are places. A condition holds
// the progress towards a person's next visit, and links to the guest while a visit is recorded in
// it.
template <typename Kind>
void LetCome(Player& player) {
  // Counted once before the loop and then lowered for each arrival, so guests added below are not
  // counted twice.
  int32_t places = Places<Kind>(player);
  for (const auto* condition : Kind::Conditions(player).Everything()) {
    // A condition that still links to a guest is skipped even if it is due, so one person can't
    // have two visits through the same condition.
    if (Kind::GuestOf(*condition) != 0 || !IsDue(player, *condition)) continue;
    const auto* person = PersonOf<Kind>(player, *condition);
    if (!person) continue;
    auto& next = Kind::Conditions(player).Change(*condition);
    // With 1 place and 3 people due, the first comes and the other two are held back. The loop
    // goes on, because each special guest held back needs the change below. A VIP has no points,
    // so it stays due and is tried again at the next request.
    if (places-- <= 0) {
      // Try again as soon as the next coin is earned and a place is free.
      if constexpr (requires { next._next_arrival_point; }) --next._next_arrival_point;
      continue;
    }
    typename Kind::Guest guest{._return_datetime = player.now + person->_return_time,
                               ._customer_status = static_cast<int32_t>(CustomerStatus::Coming)};
    // The person is written to both rows, so the guest and the condition name the same customer.
    Kind::CustomerOf(guest) = Kind::CustomerOf(next) = person->_id;
    // The id exists only once the guest has been added. Storing it in the condition is what makes
    // the check at the top of the loop skip this person next time.
    Kind::GuestOf(next) = Kind::Guests(player).Add(std::move(guest))._id;
    // Must come after the guest is made: it sets the condition back to waiting, for special guests
    // by points and for VIPs by time.
    Begin(player, next);
  }
}

template <typename Kind>
wire::List<typename Kind::Guest> GuestsHere(const Player& player) {
  return ListOf(Kind::Guests(player),
                Kind::Guests(player).Where([](const auto& guest) { return IsHere(guest); }));
}

wire::ResponseCustomerComingSpecial ComingSpecial(Player& player, const wire::RequestCustomerComingSpecial&) {
  // Arrivals come first, so that both lists in the reply already show them.
  LetCome<SpecialGuests>(player);
  return {player.special_conditions.All(), GuestsHere<SpecialGuests>(player)};
}

wire::ResponseCustomerComingVip ComingVip(Player& player, const wire::RequestCustomerComingVip&) {
  LetCome<VipGuests>(player);
  // The places are counted again after the arrivals, so the number is what remains for further
  // VIPs.
  return {player.vip_conditions.All(), GuestsHere<VipGuests>(player), Places<VipGuests>(player)};
}

// An item that makes one person come, even during a rest.
template <typename Kind>
void Call(Player& player, wire::Id<wire::ItemCafe> item_id, wire::CafeEffectable effect, ResponseCode full,
          const auto& make_due) {
  const wire::ItemCafe* item = player.tables.cafe_items.Find(item_id);
  // The item must have the effect that belongs to this kind of guest. Otherwise an item for
  // special guests could call a VIP.
  RefuseIf(!item || effect != item->_cafe_effectable_type, ResponseCode::BaseInvalidRequestParam);
  auto& conditions = Kind::Conditions(player);
  // Leaves three sorts of condition out of the draw: those without a person, those whose guest is
  // still here, and those already due, for whom the item would change nothing.
  auto away = conditions.Where([&](const auto& condition) {
    const auto* visit = Kind::Guests(player).Find(Kind::GuestOf(condition));
    return PersonOf<Kind>(player, condition) && !(visit && IsHere(*visit)) && !IsDue(player, condition);
  });
  // Checked before paying, so an item isn't used up when nobody can be called. It also makes sure
  // that the draw below has something to pick from.
  RefuseIf(away.empty() || Places<Kind>(player) <= 0, full);
  PayItem(player, wire::Wealth::ItemCafes, item->_id, 1);
  auto& called = conditions.Change(*player.chance.Pick(away));
  // The condition may still link to a visit that has ended. Without clearing it, LetCome would
  // skip this person although they are due.
  Kind::GuestOf(called) = 0;
  // Only makes the person due. The guest is created by LetCome when the game next asks who is
  // coming.
  make_due(called);
}

wire::ResponseCustomerCallSpecialByItem CallSpecial(Player& player,
                                                    const wire::RequestCustomerCallSpecialByItem& request) {
  Call<SpecialGuests>(player, request._item_cafe_id, wire::CafeEffectable::SpecialCustomerCall,
                      ResponseCode::CustomerSpecialCanNotComing, [](auto& condition) {
                        // Exactly the value that IsDue asks for, so no more points need to be
                        // earned.
                        condition._next_arrival_point = wire::values::SpecialCustomer::MaxArrivalPoint;
                      });
  return {player.special_conditions.All(), player.items.Changed()};
}

wire::ResponseCustomerCallVipByItem CallVip(Player& player,
                                            const wire::RequestCustomerCallVipByItem& request) {
  Call<VipGuests>(player, request._item_cafe_id, wire::CafeEffectable::VipCustomerCall,
                  ResponseCode::CustomerVipCanNotComing,
                  [&](auto& condition) { condition._next_arrival_datetime = player.now; });
  return {player.vip_conditions.All(), player.items.Changed()};
}

// --- ordering and leaving ---

// Accepts the guest's order.
template <typename Kind, typename Reply, typename Request>
Reply Touch(Player& player, const Request& request) {
  OrderBook<Kind> book(player);
  const auto& guest = book.GetHere(Kind::GuestOf(request));
  // Orders are taken only on the first touch. A guest in a later state just gets the existing
  // orders back, so repeating the request is harmless to them.
  if (guest._customer_status == CustomerStatus::Coming) book.Take(guest);
  return {Kind::Guests(player).Share(guest), ListOf(Kind::Orders(player), book.OrdersOf(guest._id))};
}

// Also works for finished visits: the list of finished orders uses it.
template <typename Kind, typename Reply, typename Request>
Reply Detail(Player& player, const Request& request) {
  const OrderBook<Kind> book(player);
  // Uses Get where Touch uses GetHere, because the guest may have left already.
  return {ListOf(Kind::Orders(player), book.OrdersOf(book.Get(Kind::GuestOf(request))._id))};
}

template <typename Kind, typename Reply, typename Request>
Reply SendAway(Player& player, const Request& request) {
  OrderBook<Kind> book(player);
  const auto& guest = book.GetHere(Kind::GuestOf(request));
  // A guest with the help flag can't be sent away.
  RefuseIf(guest._help_flag, ResponseCode::CustomerNotForceClosedSpecial);
  book.EndVisit(guest, CustomerStatus::Timeup);
  // Keeps TellEnds from reporting this visit again as one that ended by itself.
  Kind::Guests(player).Change(guest)._closed_display_flag = true;  // the player already knows
  return {Kind::Conditions(player).All(), Kind::Guests(player).Share(guest)};
}

// --- delivering ---

template <typename Kind, typename Reply, typename Request>
Reply Deliver(Player& player, const Request& request) {
  OrderBook<Kind> book(player);
  const Delivered delivered = book.Deliver(player, Kind::OrderOf(request), request._step);
  // The request names only the order, so the guest is found through it. Get is used because the
  // last delivery can finish the visit, and the reply still needs that guest.
  const auto& guest = book.Get(Kind::GuestOf(Kind::Orders(player).Get(Kind::OrderOf(request))));
  // The reply itself shows that the visit is finished, so TellEnds must not report it later.
  if (delivered.all_done) Kind::Guests(player).Change(guest)._closed_display_flag = true;

  // Built after the delivery and the flag, so the game gets the rows as they are now. TellPay then
  // adds the pay to it.
  Reply reply{player.user.Share(), Kind::Conditions(player).All(), Kind::Guests(player).Share(guest),
              ListOf(Kind::Orders(player), book.OrdersOf(guest._id))};
  TellPay(player, delivered, reply);
  reply._uptension_start = delivered.uptension_begins;
  return reply;
}

// --- the list of guests ---

// Visits that ended by themselves. Each is reported only once, because the game shows a message and removes a
// figure for each.
template <typename Kind>
wire::List<typename Kind::Guest> TellEnds(Player& player) {
  // Picked before the flags are set: afterwards the same filter would find none of them.
  const auto ended = Kind::Guests(player).Where(
      [](const auto& guest) { return !IsHere(guest) && !guest._closed_display_flag; });
  for (const auto* guest : ended) Kind::Guests(player).Change(*guest)._closed_display_flag = true;
  return ListOf(Kind::Guests(player), ended);
}

wire::ResponseCustomerGetList GetList(Player& player, const wire::RequestCustomerGetList&) {
  // The order matters: help and old visits are dealt with first, then TellEnds looks for ended
  // visits, and the reply is filled last from the resulting rows.
  HelpFromNeighbours(player);
  OrderBook<SpecialGuests>(player).ForgetOldVisits();
  OrderBook<VipGuests>(player).ForgetOldVisits();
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

// The plain functions are told apart by their request type, which Add deduces. The templates are
// spelled out with guest kind, reply and request, because the kind and the reply can't be deduced
// from their parameters.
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
  requests.Add(
      SendAway<SpecialGuests, ResponseCustomerForceClosedSpecial, RequestCustomerForceClosedSpecial>);
  requests.Add(SendAway<VipGuests, ResponseCustomerForceClosedVip, RequestCustomerForceClosedVip>);
  requests.Add(Deliver<SpecialGuests, ResponseCustomerDeliverySpecial, RequestCustomerDeliverySpecial>);
  requests.Add(Deliver<VipGuests, ResponseCustomerDeliveryVip, RequestCustomerDeliveryVip>);
}

}  // namespace server
