#pragma once
// Customers with orders, in the player's café and in friends' cafés.

#include <memory>
#include <optional>
#include <vector>

#include "game/api/api_base.h"
#include "state/orders/earnings.h"
#include "state/orders/order_helper.h"
#include "state/orders/step_order.h"

namespace wire {
struct ResponseCustomerGetReceivedHelpList;
}

namespace game::CustomerApi {

using namespace api;
using state::CustomerType;

// All customers and orders of the player's café.
Outcome GetList(Cup cup);
// Only the orders that friends were asked to help with, which they may have changed.
Outcome GetMyOrderList();

// --- takeout customers ---
// Asks whether one may come now.
Outcome ComingTakeout();
Outcome ForceClosedTakeout(state::VisitId visit);
// Returns the earnings; nullopt if the server refused.
OutcomeOf<std::optional<state::Earnings>> DeliverTakeout(state::VisitId visit);

// --- special customers and VIPs ---
// Asks whether one may come now.
Outcome Coming(CustomerType type);
// Uses a café item to call one.
Outcome CallByItem(CustomerType type, wire::Id<wire::ItemCafe> item);
// Takes the order.
Outcome Touch(state::StepOrderPtr order);
// Updates the order's progress.
Outcome GetOrderDetail(state::StepOrderPtr order);
// Gives up the order.
Outcome ForceClosed(state::StepOrderPtr order);

enum class Result {
  None = 0,              // it is done
  Error = 1,             // the server refuses
  DeliveryComplete = 2,  // a friend was faster: the step is already delivered,
  OrderClear = 3,        // or the whole order
  OrderFailed = 4,       // the customer has left
};
struct Delivery {
  Result result = Result::None;
  state::Earnings reward;
};
// Delivers a step of one dish, both counted from 0. A friend's order counts as help.
OutcomeOf<Delivery> Deliver(state::StepOrderPtr order, size_t dish, size_t step);

// --- help from friends ---
Outcome SendHelpRequest(state::StepOrderPtr order);
// The players who have helped; nullopt if the request failed.
OutcomeOf<std::optional<std::vector<state::OrderHelper>>> GetHelpers(state::StepOrderPtr order);

// --- help for friends ---
// Loads the friends who ask for help into CafeOrders. Null if the request failed.
OutcomeOf<std::shared_ptr<wire::ResponseCustomerGetReceivedHelpList>> GetReceivedHelpList(Cup cup);
// Loads the orders of one friend into Player::visit.
Outcome GetReceivedHelpListById(wire::Id<wire::User> user, Cup cup);
// Declines to help.
Outcome CloseReceivedHelp(state::StepOrderPtr order);

}  // namespace game::CustomerApi
