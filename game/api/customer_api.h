#pragma once
// Guests who bring orders, the player's own and those of friends.

#include <vector>

#include "game/api/api_base.h"
#include "state/orders/help_history_data.h"
#include "state/orders/order_reward_data.h"
#include "wire/api/customer.h"

// Guests are named by their ArrivalCustomerId, dishes of an order by their OrderDetail::OrderId.
namespace game::CustomerApi {

using namespace api;

enum class Result {
  None = 0,          // it is done
  Error = 1,         // the server refuses
  DeliveryComp = 2,  // somebody was faster: the step is delivered already,
  OrderClear = 3,    // the whole order is
  OrderFailed = 4,   // or the guest has left
};
using DidDeliver = std::function<void(Result result, const OrderRewardData& reward)>;
// Null if the server doesn't say.
using DidGetHelpers = std::function<void(const std::vector<HelpHistoryData>* helpers)>;

// All guests and orders of the player's café.
Outcome GetList(bool isShowConnecting, Done didEnd = {});
// Only what friends may have changed: the orders that they were asked to help with.
void GetMyOrderList(Done didEnd);

// --- takeout guests ---
// Whether one may come now; null if the server doesn't say.
Outcome ComingTakeout(
    std::function<void(const std::shared_ptr<wire::ResponseCustomerComingTakeout>& reply)> didEnd = {});
Outcome ForceClosedTakeout(wire::Id<wire::UserArrivalTakeoutCustomer> arrivalId, Done didEnd = {});
// Null if the server refuses.
Outcome DeliveryTakeout(wire::Id<wire::UserArrivalTakeoutCustomer> arrivalId,
                        std::function<void(const OrderRewardData* reward)> didEnd = {});

// --- special guests and VIPs ---
// Whether one may come now.
Outcome ComingSpecial(Done didEnd = {});
Outcome ComingVip(Done didEnd = {});
// Takes the order.
Outcome TouchSpecial(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, Done didEnd = {});
Outcome TouchVip(wire::Id<wire::UserArrivalVipCustomer> arrivalId, Done didEnd = {});
// Asks how far it is.
Outcome GetSpecialOrderDetail(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, DidDeliver didEnd = {});
Outcome GetVipOrderDetail(wire::Id<wire::UserArrivalVipCustomer> arrivalId, DidDeliver didEnd = {});
// Delivers a step, from 1, of one dish.
Outcome DeliverySpecial(wire::Id<wire::UserArrivalSpecialCustomerOrder> orderId, int step,
                        DidDeliver didEnd = {});
Outcome DeliveryVip(wire::Id<wire::UserArrivalVipCustomerOrder> orderId, int step, DidDeliver didEnd = {});
// Gives the order up.
Outcome ForceClosedSpecial(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, Done didEnd = {});
Outcome ForceClosedVip(wire::Id<wire::UserArrivalVipCustomer> arrivalId, Done didEnd = {});
// Lets one come, with a café item. Either the one or the other is called.
Outcome CallSpecialByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk = {}, Done didNg = {});
Outcome CallVipByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk = {}, Done didNg = {});

// --- help from friends ---
Outcome SendSpecialHelpRequest(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, Done didEnd = {});
Outcome SendVipHelpRequest(wire::Id<wire::UserArrivalVipCustomer> arrivalId, Done didEnd = {});
// Who has helped.
Outcome GetSendedSpecialHelpByCustomer(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId,
                                       DidGetHelpers didEnd = {});
Outcome GetSendedVipHelpByCustomer(wire::Id<wire::UserArrivalVipCustomer> arrivalId,
                                   DidGetHelpers didEnd = {});

// --- help for friends ---
// Which friends ask for help, into CafeOrderInfo; null if the server doesn't say.
Outcome GetReceivedHelpList(
    bool isShowConnecting,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerGetReceivedHelpList>& reply)> didEnd = {});
// The guests of one friend, into GameDataInfo::VisittingCafe.
Outcome GetReceivedHelpListById(wire::Id<wire::User> userId, bool isShowConnecting, Done didEnd = {});
// Delivers a step of one dish there.
Outcome DeliverySpecialHelp(wire::Id<wire::UserArrivalSpecialCustomerOrder> orderId, int step,
                            DidDeliver didEnd = {});
Outcome DeliveryVipHelp(wire::Id<wire::UserArrivalVipCustomerOrder> orderId, int step,
                        DidDeliver didEnd = {});
// Declines; what is left, or null. By the id of the help itself.
Outcome CloseReceivedSpecialHelp(
    wire::Id<wire::UserArrivalSpecialCustomerHelp> helpId,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerCloseReceivedSpecialHelp>& reply)> didEnd =
        {});
Outcome CloseReceivedVipHelp(
    wire::Id<wire::UserArrivalVipCustomerHelp> helpId,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerCloseReceivedVipHelp>& reply)> didEnd =
        {});

}  // namespace game::CustomerApi
