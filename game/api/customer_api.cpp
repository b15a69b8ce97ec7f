/*
 * Handles requests about takeout customers, special customers and VIPs, and the help that friends
 * give each other. Special customers and VIPs have twin request types, so templates pick one by
 * the order's type. Deliveries turn replies and refusals into a Delivery, reload the orders if a
 * friend was faster, and report completed orders to analytics. Lists of helpers are joined from
 * several parts of one reply.
 */
#include "game/api/customer_api.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "game/net/analytics.h"
#include "state/cafe/cafe.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "wire/api/customer.h"
#include "wire/result_codes.h"

namespace game::CustomerApi {

using namespace wire;

namespace {

using Analytics::SendSpend;
using Analytics::SpendCategory;

// Special customers and VIPs have separate requests with the same fields.
template <typename Special, typename Vip, typename... Ids>
Outcome SendFor(CustomerType type, Ids... ids) {
  // The type is known only at run time, so both requests are compiled in and one is sent. The ids
  // fill the fields by position, so both must declare them in the same order.
  return type == CustomerType::Vip ? Send(Vip{uint64_t{ids}...}) : Send(Special{uint64_t{ids}...});
}

}  // namespace

Outcome GetList(Cup cup) {
  return Send(RequestCustomerGetList{}, cup);
}

Outcome GetMyOrderList() {
  const state::CafeOrders& orders = *state::ThePlayer().cafe->orders;
  const auto asked = orders.OfBoth([](const auto& kind) { return kind.HelpList(); });
  // Nothing to update counts as success, without a request. A single order has its details loaded
  // first, and a failure there ends the update; with two or more, only the list is loaded.
  if (asked.empty()) co_return true;
  if (asked.size() == 1 && !co_await GetOrderDetail(asked.front())) co_return false;
  co_return co_await GetList(Cup::Shown);
}

// --- takeout customers ---

Outcome ComingTakeout() {
  return Send(RequestCustomerComingTakeout{});
}

Outcome ForceClosedTakeout(state::VisitId visit) {
  return Send(RequestCustomerForceClosedTakeout{uint64_t{visit}});
}

OutcomeOf<std::optional<state::Earnings>> DeliverTakeout(state::VisitId visit) {
  const auto reply =
      co_await Ask<ResponseCustomerDeliveryTakeout>(RequestCustomerDeliveryTakeout{uint64_t{visit}});
  // Also taken if the server agreed but sent no record, since there are no earnings to build then.
  if (!reply) co_return std::nullopt;
  SendSpend(SpendCategory::TakeoutCustomerClear, "テイクアウト納品完了");
  co_return state::Earnings(*reply.record);
}

// --- special customers and VIPs ---

Outcome Coming(CustomerType type) {
  return SendFor<RequestCustomerComingSpecial, RequestCustomerComingVip>(type);
}

Outcome CallByItem(CustomerType type, Id<ItemCafe> item) {
  // The spend is reported only after the server has accepted the item.
  if (!co_await SendFor<RequestCustomerCallSpecialByItem, RequestCustomerCallVipByItem>(type, item))
    co_return false;
  SendSpend(SpendCategory::CafeItem, type == CustomerType::Vip ? "貴賓客呼び込み" : "オーダー客呼び込み");
  co_return true;
}

Outcome Touch(state::StepOrderPtr order) {
  return SendFor<RequestCustomerTouchSpecial, RequestCustomerTouchVip>(order->type,
                                                                       order->arrival_customer_id);
}

Outcome GetOrderDetail(state::StepOrderPtr order) {
  return SendFor<RequestCustomerGetSpecialOrderDetail, RequestCustomerGetVipOrderDetail>(
      order->type, order->arrival_customer_id);
}

Outcome ForceClosed(state::StepOrderPtr order) {
  return SendFor<RequestCustomerForceClosedSpecial, RequestCustomerForceClosedVip>(
      order->type, order->arrival_customer_id);
}

// --- deliveries ---

namespace {

// Sorts the codes of deliveries that gave no record. Codes not named here become Error, including
// 0 when the record is absent.
Result ResultOf(int32_t code) {
  if (code == ResponseCode::CustomerDeliveryCompleted) return Result::DeliveryComplete;
  if (code == ResponseCode::CustomerStatusCleared) return Result::OrderClear;
  if (code == ResponseCode::CustomerStatusTimeuped) return Result::OrderFailed;
  return Result::Error;
}

template <typename Reply, typename Request>
OutcomeOf<Delivery> SendDelivery(Request request) {
  // Result::None means that the delivery went through, and only then are there earnings.
  const auto reply = co_await Ask<Reply>(std::move(request));
  if (!reply) co_return Delivery{ResultOf(reply.code)};
  co_return Delivery{Result::None, state::Earnings(*reply.record)};
}

void CountClear(const state::StepOrder& order) {
  using enum SpendCategory;
  // Both arrays are indexed by IsVip(), so the special customer must stay at 0 and the VIP at 1.
  constexpr SpendCategory kHelped[] = {HelpSpecialCustomerClear, HelpVipCustomerClear};
  constexpr SpendCategory kOwn[] = {SpecialCustomerClear, VipCustomerClear};
  SendSpend((order.IsOwn() ? kOwn : kHelped)[order.IsVip()],
            order.IsVip() ? "貴賓客納品完了" : "オーダー納品完了");
}

}  // namespace

// `dish` must be a valid index into the order's dishes. The order is held by value, so the routine
// keeps its own pointer while it waits.
OutcomeOf<Delivery> Deliver(state::StepOrderPtr order, size_t dish, size_t step) {
  const uint64_t id{order->Dishes()[dish].order_id};
  // Steps count from 0 here and from 1 in the request: step 0 is sent as 1.
  const int32_t number = static_cast<int32_t>(step) + 1;
  Delivery delivery;
  if (order->IsOwn()) {
    delivery = co_await (
        order->IsVip()
            ? SendDelivery<ResponseCustomerDeliveryVip>(RequestCustomerDeliveryVip{id, number})
            : SendDelivery<ResponseCustomerDeliverySpecial>(RequestCustomerDeliverySpecial{id, number}));
    // A friend has delivered the dish, or all dishes, meanwhile: load the current orders.
    if (delivery.result == Result::DeliveryComplete || delivery.result == Result::OrderClear)
      co_await GetList(Cup::Shown);
  } else {
    // Helping with a friend's order has its own requests. A refusal here doesn't reload the
    // player's own list.
    delivery = co_await (order->IsVip() ? SendDelivery<ResponseCustomerDeliveryVipHelp>(
                                              RequestCustomerDeliveryVipHelp{id, number})
                                        : SendDelivery<ResponseCustomerDeliverySpecialHelp>(
                                              RequestCustomerDeliverySpecialHelp{id, number}));
  }
  // Checked after the reply, so that the order can reflect this delivery. An order that a friend
  // finished first has another result and isn't counted.
  if (delivery.result == Result::None && order->IsAllComplete()) CountClear(*order);
  co_return delivery;
}

// --- help from friends ---

Outcome SendHelpRequest(state::StepOrderPtr order) {
  return SendFor<RequestCustomerSendSpecialHelpRequest, RequestCustomerSendVipHelpRequest>(
      order->type, order->arrival_customer_id);
}

namespace {

using Helpers = std::vector<state::OrderHelper>;

// The two replies name their lists differently. These overloads hide that, so that AskForHelpers
// can serve both.
const auto& HelpsOf(const ResponseCustomerGetSendedSpecialHelpByCustomer& reply) {
  return reply._other_arrival_special_customer_help_list;
}
const auto& HelpsOf(const ResponseCustomerGetSendedVipHelpByCustomer& reply) {
  return reply._other_arrival_vip_customer_help_list;
}

template <typename Reply, typename Request>
OutcomeOf<std::optional<Helpers>> AskForHelpers(Request request) {
  const auto reply = co_await Ask<Reply>(std::move(request));
  if (!reply) co_return std::nullopt;
  // Fetched after the wait, so that the friends are those of the current state.
  const state::Friends& friends = *state::ThePlayer().friends;
  const auto& players = reply->_other_list;
  Helpers helpers;
  // Each help holds just a user id, so its player is looked up in the same reply.
  for (const auto& help : HelpsOf(*reply.record)) {
    const auto player =
        std::ranges::find_if(players, [&](const auto& other) { return other->_id == help->_user_id; });
    // Help without a matching player is left out: helps of users 7 and 9 with only player 7 listed
    // give one helper.
    if (player == players.end()) continue;
    const auto data = friends.ToPlayer(**player, reply->_other_equip_avatar_costume_list.Elements());
    // The third value tells whether the helper is among the player's friends.
    helpers.push_back({data, *player, friends.FindPlayerById(help->_user_id) != nullptr, help->_mvp_flag});
  }
  co_return helpers;
}

}  // namespace

OutcomeOf<std::optional<Helpers>> GetHelpers(state::StepOrderPtr order) {
  const uint64_t id{order->arrival_customer_id};
  // Both branches give the same type, although their requests and replies differ, because
  // AskForHelpers reduces them to Helpers.
  return order->IsVip() ? AskForHelpers<ResponseCustomerGetSendedVipHelpByCustomer>(
                              RequestCustomerGetSendedVipHelpByCustomer{id})
                        : AskForHelpers<ResponseCustomerGetSendedSpecialHelpByCustomer>(
                              RequestCustomerGetSendedSpecialHelpByCustomer{id});
}

// --- help for friends ---

OutcomeOf<std::shared_ptr<ResponseCustomerGetReceivedHelpList>> GetReceivedHelpList(Cup cup) {
  const auto reply =
      co_await Ask<ResponseCustomerGetReceivedHelpList>(RequestCustomerGetReceivedHelpList{}, cup);
  // Null if the server refused or sent no record.
  co_return reply.record;
}

Outcome GetReceivedHelpListById(Id<User> user, Cup cup) {
  const auto reply = co_await Ask<ResponseCustomerGetReceivedHelpListByUserId>(
      RequestCustomerGetReceivedHelpListByUserId{user}, cup);
  // A reply without a record leaves the visited café as it is, yet the result below is still true
  // if the code is 0.
  if (reply) state::ThePlayer().visit->UpdateCustomers(user, *reply.record);
  co_return reply.code == 0;
}

Outcome CloseReceivedHelp(state::StepOrderPtr order) {
  // Addressed by the id of the help, not by the arrival id that the other requests for an order
  // use.
  return SendFor<RequestCustomerCloseReceivedSpecialHelp, RequestCustomerCloseReceivedVipHelp>(
      order->type, order->help_id);
}

}  // namespace game::CustomerApi
