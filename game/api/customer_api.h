#pragma once
// Guests who bring orders, the player's own and those of friends.

#include <optional>
#include <vector>

#include "game/api/api_base.h"
#include "state/orders/help_history_data.h"
#include "state/orders/order_reward_data.h"
#include "state/orders/step_order_data.h"

namespace wire {
struct ResponseCustomerGetReceivedHelpList;
}

namespace game::CustomerApi {

using namespace api;
using state::CafeDefine::CustomerType;

// All guests and orders of the player's café.
Outcome GetList(Cup cup);
// Only what friends may have changed: the orders that they were asked to help with.
Outcome GetMyOrderList();

// --- takeout guests ---
// Whether one may come now.
Outcome ComingTakeout();
Outcome ForceClosedTakeout(state::VisitId visit);
// What it earned; nothing if the server refuses.
OutcomeOf<std::optional<state::OrderRewardData>> DeliverTakeout(state::VisitId visit);

// --- special guests and VIPs ---
// Whether one may come now.
Outcome Coming(CustomerType type);
// Lets one come, with a café item.
Outcome CallByItem(CustomerType type, wire::Id<wire::ItemCafe> item);
// Takes the order.
Outcome Touch(state::StepOrderPtr order);
// Asks how far it is.
Outcome GetOrderDetail(state::StepOrderPtr order);
// Gives the order up.
Outcome ForceClosed(state::StepOrderPtr order);

enum class Result {
  None = 0,              // it is done
  Error = 1,             // the server refuses
  DeliveryComplete = 2,  // somebody was faster: the step is delivered already,
  OrderClear = 3,        // the whole order is
  OrderFailed = 4,       // or the guest has left
};
struct Delivery {
  Result result = Result::None;
  state::OrderRewardData reward;
};
// Delivers a step of one dish, both counted from 0; a friend's order is helped with.
OutcomeOf<Delivery> Deliver(state::StepOrderPtr order, size_t dish, size_t step);

// --- help from friends ---
Outcome SendHelpRequest(state::StepOrderPtr order);
// Who has helped; nothing if the server doesn't say.
OutcomeOf<std::optional<std::vector<state::HelpHistoryData>>> GetHelpers(state::StepOrderPtr order);

// --- help for friends ---
// Which friends ask for help, into CafeOrderInfo; null if the server doesn't say.
OutcomeOf<std::shared_ptr<wire::ResponseCustomerGetReceivedHelpList>> GetReceivedHelpList(Cup cup);
// The guests of one friend, into GameDataInfo::visiting_cafe.
Outcome GetReceivedHelpListById(wire::Id<wire::User> user, Cup cup);
// Declines.
Outcome CloseReceivedHelp(state::StepOrderPtr order);

}  // namespace game::CustomerApi
