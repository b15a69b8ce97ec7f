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
void GetList(bool isShowConnecting, Done didEnd);
// Only what friends may have changed: the orders that they were asked to help with.
void GetMyOrderList(Done didEnd);

// --- takeout guests ---
// Whether one may come now; null if the server doesn't say.
void ComingTakeout(
    std::function<void(const std::shared_ptr<wire::ResponseCustomerComingTakeout>& reply)> didEnd);
void ForceClosedTakeout(uint64_t arrivalId, Done didEnd);
// Null if the server refuses.
void DeliveryTakeout(uint64_t arrivalId, std::function<void(const OrderRewardData* reward)> didEnd);

// --- special guests and VIPs ---
// Whether one may come now.
void ComingSpecial(Done didEnd);
void ComingVip(Done didEnd);
// Takes the order.
void TouchSpecial(uint64_t arrivalId, Done didEnd);
void TouchVip(uint64_t arrivalId, Done didEnd);
// Asks how far it is.
void GetSpecialOrderDetail(uint64_t arrivalId, DidDeliver didEnd);
void GetVipOrderDetail(uint64_t arrivalId, DidDeliver didEnd);
// Delivers a step, from 1, of one dish.
void DeliverySpecial(uint64_t orderId, int step, DidDeliver didEnd);
void DeliveryVip(uint64_t orderId, int step, DidDeliver didEnd);
// Gives the order up.
void ForceClosedSpecial(uint64_t arrivalId, Done didEnd);
void ForceClosedVip(uint64_t arrivalId, Done didEnd);
// Lets one come, with a café item. Either the one or the other is called.
void CallSpecialByItem(uint64_t itemCafeId, Done didOk, Done didNg);
void CallVipByItem(uint64_t itemCafeId, Done didOk, Done didNg);

// --- help from friends ---
void SendSpecialHelpRequest(uint64_t arrivalId, Done didEnd);
void SendVipHelpRequest(uint64_t arrivalId, Done didEnd);
// Who has helped.
void GetSendedSpecialHelpByCustomer(uint64_t arrivalId, DidGetHelpers didEnd);
void GetSendedVipHelpByCustomer(uint64_t arrivalId, DidGetHelpers didEnd);

// --- help for friends ---
// Which friends ask for help; null if the server doesn't say.
void GetReceivedHelpList(
    bool isShowConnecting,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerGetReceivedHelpList>& reply)> didEnd);
// The guests of one friend, into GameDataInfo::VisittingCafe.
void GetReceivedHelpListById(uint64_t userId, bool isShowConnecting, Done didEnd);
// Delivers a step of one dish there.
void DeliverySpecialHelp(uint64_t orderId, int step, DidDeliver didEnd);
void DeliveryVipHelp(uint64_t orderId, int step, DidDeliver didEnd);
// Takes a finished one off the list; what is left, or null. By the id of the help itself.
void CloseReceivedSpecialHelp(
    uint64_t helpId,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerCloseReceivedSpecialHelp>& reply)> didEnd);
void CloseReceivedVipHelp(
    uint64_t helpId,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerCloseReceivedVipHelp>& reply)> didEnd);

}  // namespace game::CustomerApi
