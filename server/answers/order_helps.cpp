// Help between friends with the orders of special guests and VIPs.

#include <algorithm>
#include <memory>
#include <utility>

#include "server/answers/requests.h"
#include "server/rules/order_book.h"
#include "server/rules/others.h"
#include "wire/api/customer.h"

namespace server {
namespace {

// Lets players call friends to help with a guest's orders, and lets those friends look at the
// calls, decline them or deliver. A call is a help row held by the player who was called; the
// guest and orders stay in the owner's tables, so CallsOf and Deliver open the owner to reach
// them. Kind supplies the tables and fields for special guests or VIPs, so one template serves
// both. Call and GetHelpers work the other way round, on the player's own guests. Rows for another
// player's guests and orders are copied into types that also name the owner.
constexpr base::Duration kRemembered = base::Duration::WholeSeconds(3 * 24 * 3600);

// --- records for the other side ---

template <typename Kind>
std::shared_ptr<typename Kind::OtherGuest> AsOthers(const Player& owner, const typename Kind::Guest& guest) {
  typename Kind::OtherGuest seen{._id = guest._id,
                                 ._user_id = owner.id,
                                 ._return_datetime = guest._return_datetime,
                                 ._close_datetime = guest._close_datetime,
                                 ._customer_status = guest._customer_status,
                                 ._closed_display_flag = guest._closed_display_flag};
  // The customer's field differs between the kinds, so it is set through Kind and not in the
  // initializer above.
  Kind::CustomerOf(seen) = Kind::CustomerOf(guest);
  return std::make_shared<typename Kind::OtherGuest>(std::move(seen));
}

// Appends to `list` so that CallsOf can gather the orders of many guests in one list; the guest's
// id and the owner's id in each row tell them apart.
template <typename Kind>
void AddOrderRows(Player& owner, const typename Kind::Guest& guest,
                  wire::List<typename Kind::OtherOrder>& list) {
  for (const auto* order : OrderBook<Kind>(owner).OrdersOf(guest._id)) {
    typename Kind::OtherOrder seen{._id = order->_id,
                                   ._user_id = owner.id,
                                   ._clear_flag_by_step_1 = order->_clear_flag_by_step_1,
                                   ._clear_flag_by_step_2 = order->_clear_flag_by_step_2,
                                   ._clear_flag_by_step_3 = order->_clear_flag_by_step_3,
                                   ._clear_flag = order->_clear_flag};
    Kind::GuestOf(seen) = guest._id;
    Kind::WishOf(seen) = Kind::WishOf(*order);
    list.push_back(std::make_shared<typename Kind::OtherOrder>(std::move(seen)));
  }
}

// --- calls from friends ---

template <typename Kind>
struct Calls {
  // The lists start out empty and not unset, so rows can be appended at once and a player without
  // calls gets empty lists.
  wire::List<typename Kind::Help> helps = EmptyList<typename Kind::Help>();
  wire::List<typename Kind::OtherGuest> guests = EmptyList<typename Kind::OtherGuest>();
  wire::List<typename Kind::OtherOrder> orders = EmptyList<typename Kind::OtherOrder>();
};

// Also deletes calls that are over: immediately, or after some days if the player has helped. `of` 0 means
// all friends.
template <typename Kind>
Calls<Kind> CallsOf(Player& player, wire::Id<wire::User> of = {}) {
  Calls<Kind> calls;
  for (const auto* help : Kind::Helps(player).Everything()) {
    // Skipped before the check for old calls, so asking for one friend's calls doesn't delete
    // those of others.
    if (of != 0 && help->_target_user_id != of) continue;
    Player* owner = FindOther(player, help->_target_user_id);
    const auto* guest = owner ? Kind::Guests(*owner).Find(Kind::GuestOf(*help)) : nullptr;
    // The guest of an owner who is offline may have left without the row having been updated.
    const base::DateTime end = !guest           ? base::DateTime::Min()
                               : IsHere(*guest) ? guest->_return_datetime
                                                : guest->_close_datetime;
    // If a guest's time ends on Monday at noon, an unused call goes then, but one with a delivery
    // stays until Thursday noon. A missing owner or guest gives the earliest possible time, so
    // such a call goes at once, even with deliveries.
    if (end + (help->_delivery_count > 0 ? kRemembered : base::Duration{}) <= player.now) {
      Kind::Helps(player).Remove(*help);
      continue;
    }
    calls.helps.push_back(Kind::Helps(player).Share(*help));
    // Both pointers are set here, since a call without an owner or guest was removed above.
    calls.guests.push_back(AsOthers<Kind>(*owner, *guest));
    AddOrderRows<Kind>(*owner, *guest, calls.orders);
  }
  return calls;
}

// Adds each owner once. GetCalls passes the same list for both kinds, so a friend who calls for a
// special guest and a VIP appears once.
void AddOwners(Player& player, const auto& helps, wire::List<wire::Other>& owners) {
  for (const auto& help : helps) {
    const wire::Id<wire::User> id = help->_target_user_id;
    if (std::ranges::none_of(owners, [&](const auto& known) { return known->_id == id; }))
      owners.push_back(AsOther(OpenOther(player, id)));
  }
}

wire::ResponseCustomerGetReceivedHelpList GetCalls(Player& player,
                                                   const wire::RequestCustomerGetReceivedHelpList&) {
  auto special = CallsOf<SpecialGuests>(player);
  auto vip = CallsOf<VipGuests>(player);
  auto owners = EmptyList<wire::Other>();
  // The owners must be collected before the help lists are moved into the reply.
  AddOwners(player, special.helps, owners);
  AddOwners(player, vip.helps, owners);
  return {std::move(special.helps), std::move(special.guests), std::move(special.orders),
          std::move(vip.helps),     std::move(vip.guests),     std::move(vip.orders),
          std::move(owners)};
}

// The request already names the owner, so unlike in GetCalls no owners are sent along.
wire::ResponseCustomerGetReceivedHelpListByUserId GetCallsOf(
    Player& player, const wire::RequestCustomerGetReceivedHelpListByUserId& request) {
  auto special = CallsOf<SpecialGuests>(player, request._target_user_id);
  auto vip = CallsOf<VipGuests>(player, request._target_user_id);
  return {std::move(special.helps), std::move(special.guests), std::move(special.orders),
          std::move(vip.helps),     std::move(vip.guests),     std::move(vip.orders)};
}

template <typename Kind, typename Reply, typename Request>
Reply Decline(Player& player, const Request& request) {
  const auto& help = Kind::Helps(player).Get(Kind::HelpOf(request));
  // A call can be declined only before the first delivery; after that, its row holds the player's
  // share of the work.
  RefuseIf(help._delivery_count > 0, ResponseCode::CustomerNotCloseHelp);
  Kind::Helps(player).Remove(help);
  // Read after the removal, so the reply lists only the calls that remain, and only those of this
  // kind.
  auto left = CallsOf<Kind>(player);
  auto owners = EmptyList<wire::Other>();
  AddOwners(player, left.helps, owners);
  return {std::move(left.helps), std::move(left.guests), std::move(left.orders), std::move(owners)};
}

// --- helping ---

template <typename Kind, typename Reply, typename Request>
Reply Deliver(Player& player, const Request& request) {
  // The request names an order but not its owner, so the player's calls are searched for one whose
  // owner has that order.
  for (const auto* help : Kind::Helps(player).Everything()) {
    Player* owner = FindOther(player, help->_target_user_id);
    const auto* order = owner ? Kind::Orders(*owner).Find(Kind::OrderOf(request)) : nullptr;
    // The order must belong to the guest of this very call; otherwise a player could deliver to
    // other guests of the same owner.
    if (!order || Kind::GuestOf(*order) != Kind::GuestOf(*help)) continue;
    OrderBook<Kind> book(*owner);
    const auto& guest = book.Get(Kind::GuestOf(*help));
    // The book is the owner's, while `player` is the one who delivers.
    const Delivered delivered = book.Deliver(player, order->_id, request._step);
    auto orders = EmptyList<typename Kind::OtherOrder>();
    // Built after the delivery, so that the flags include the new step.
    AddOrderRows<Kind>(*owner, guest, orders);
    Reply reply{player.user.Share(), AsOthers<Kind>(*owner, guest), std::move(orders)};
    TellPay(player, delivered, reply);
    return reply;
  }
  // Reached if none of the player's calls fits the order.
  Refuse(ResponseCode::CustomerNotFoundHelp);
}

// --- calling friends ---

template <typename Kind, typename Reply, typename Request>
Reply Call(Player& player, const Request& request) {
  OrderBook<Kind> book(player);
  const auto& guest = book.GetHere(Kind::GuestOf(request));
  // Each order has three steps. With two orders, six open steps mean that nothing is delivered
  // yet, and the call is refused; with five it may go ahead.
  const size_t steps = 3 * book.OrdersOf(guest._id).size();
  RefuseIf(book.OpenSteps(guest._id).size() == steps, ResponseCode::CustomerNotHelpCallOneDeliveryOver);
  // Looks at all guests of this kind, including the one asked for, so a second call is refused for
  // the same guest, too. Special guests and VIPs are checked separately, so one call of each kind
  // can be open.
  const auto called =
      Kind::Guests(player).Where([](const auto& each) { return IsHere(each) && each._help_flag; });
  RefuseIf(!called.empty(), ResponseCode::CustomerNotHelpTwoCall);
  book.CallFriends(guest);
  return {Kind::Guests(player).Share(guest)};
}

template <typename Kind, typename Reply, typename Request>
Reply GetHelpers(Player& player, const Request& request) {
  const OrderBook<Kind> book(player);
  const auto& guest = book.Get(Kind::GuestOf(request));
  auto helps = EmptyList<typename Kind::OtherHelp>();
  auto players = EmptyList<wire::Other>();
  auto costumes = EmptyList<wire::OtherEquipAvatarCostume>();
  for (const auto& [who, part] : book.Helpers(guest._id)) {
    // Friends who were called but delivered nothing are left out of all three lists.
    if (part->_delivery_count == 0) continue;
    // Here the user is the helper, not the owner of the guest as in AsOthers.
    typename Kind::OtherHelp seen{._id = part->_id,
                                  ._user_id = who->id,
                                  ._delivery_count = part->_delivery_count,
                                  ._mvp_flag = part->_mvp_flag,
                                  ._received_datetime = part->_received_datetime};
    Kind::GuestOf(seen) = guest._id;
    helps.push_back(std::make_shared<typename Kind::OtherHelp>(std::move(seen)));
    players.push_back(AsOther(*who));
    AddCostumes(*who, costumes);
  }
  return {Kind::Guests(player).Share(guest), ListOf(Kind::Orders(player), book.OrdersOf(guest._id)),
          std::move(helps), std::move(players), std::move(costumes)};
}

}  // namespace

// Kind and Reply don't appear among the parameters of the templates, so they have to be spelled
// out here. Each template is registered once for special guests and once for VIPs, with the
// request and reply types of that kind.
void AddOrderHelps(Requests& requests) {
  using namespace wire;
  requests.Add(GetCalls);
  requests.Add(GetCallsOf);
  requests.Add(Decline<SpecialGuests, ResponseCustomerCloseReceivedSpecialHelp,
                       RequestCustomerCloseReceivedSpecialHelp>);
  requests.Add(Decline<VipGuests, ResponseCustomerCloseReceivedVipHelp, RequestCustomerCloseReceivedVipHelp>);
  requests.Add(
      Deliver<SpecialGuests, ResponseCustomerDeliverySpecialHelp, RequestCustomerDeliverySpecialHelp>);
  requests.Add(Deliver<VipGuests, ResponseCustomerDeliveryVipHelp, RequestCustomerDeliveryVipHelp>);
  requests.Add(
      Call<SpecialGuests, ResponseCustomerSendSpecialHelpRequest, RequestCustomerSendSpecialHelpRequest>);
  requests.Add(Call<VipGuests, ResponseCustomerSendVipHelpRequest, RequestCustomerSendVipHelpRequest>);
  requests.Add(GetHelpers<SpecialGuests, ResponseCustomerGetSendedSpecialHelpByCustomer,
                          RequestCustomerGetSendedSpecialHelpByCustomer>);
  requests.Add(GetHelpers<VipGuests, ResponseCustomerGetSendedVipHelpByCustomer,
                          RequestCustomerGetSendedVipHelpByCustomer>);
}

}  // namespace server
