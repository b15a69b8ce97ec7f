/*
 * Describes how customers of three kinds, takeout, special and VIP, arrive, are served and leave.
 * Coming lists conditions and arrivals, Touch brings the orders of a special or VIP customer,
 * Delivery serves, and ForceClosed closes a customer. Other players can help with special and VIP
 * customers: one side sends a help request, the other lists what it received and delivers. These
 * two families run in parallel, each VIP number being the special one plus 20, so Touch is 1943
 * and 1963. A change to one usually concerns its twin.
 */
#pragma once
// Customers and their orders.

#include <cstdint>
#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_customers.h"
#include "wire/structures/user_friends.h"
#include "wire/structures/user_kitchen.h"
#include "wire/structures/user_progress.h"

namespace wire {

REQUEST(RequestCustomerGetList, 1901, "api/customer/get_list"){};
// Covers all three kinds in one reply. Takeout has only conditions and arrivals here, while
// special and VIP also have orders and closed customers.
REPLY(ResponseCustomerGetList, 1901) {
  WIRE(List<UserTakeoutCustomerCondition>, takeout_customer_condition_list);
  WIRE(List<UserArrivalTakeoutCustomer>, arrival_takeout_customer_list);
  WIRE(List<UserSpecialCustomerCondition>, special_customer_condition_list);
  WIRE(List<UserArrivalSpecialCustomer>, arrival_special_customer_list);
  WIRE(List<UserArrivalSpecialCustomerOrder>, arrival_special_customer_order_list);
  // Has the same type as arrival_special_customer_list, so the compiler will not notice if the
  // closed customers are mixed with the arrived ones.
  WIRE(List<UserArrivalSpecialCustomer>, closed_special_customer_list);
  WIRE(List<UserVipCustomerCondition>, vip_customer_condition_list);
  WIRE(List<UserArrivalVipCustomer>, arrival_vip_customer_list);
  WIRE(List<UserArrivalVipCustomerOrder>, arrival_vip_customer_order_list);
  WIRE(List<UserArrivalVipCustomer>, closed_vip_customer_list);
  WIRE(base::DateTime, uptension_period_datetime);
};

REQUEST(RequestCustomerGetReceivedHelpList, 1902, "api/customer/get_received_help_list"){};
// Shows help from the helper's side, in three lists for special and three for VIP customers: the
// help records, the other players' customers and their orders. The players themselves are in
// other_list.
REPLY(ResponseCustomerGetReceivedHelpList, 1902) {
  WIRE(List<UserArrivalSpecialCustomerHelp>, user_arrival_special_customer_help_list);
  WIRE(List<OtherArrivalSpecialCustomer>, other_arrival_special_customer_list);
  WIRE(List<OtherArrivalSpecialCustomerOrder>, other_arrival_special_customer_order_list);
  WIRE(List<UserArrivalVipCustomerHelp>, user_arrival_vip_customer_help_list);
  WIRE(List<OtherArrivalVipCustomer>, other_arrival_vip_customer_list);
  WIRE(List<OtherArrivalVipCustomerOrder>, other_arrival_vip_customer_order_list);
  WIRE(List<Other>, other_list);
};

// Never sent.
REQUEST(RequestCustomerTouchCustomer, 1902, "api/customer/touch_customer") {
  WIRE(Id<struct User>, user_id);  // in addition to the common one
  // Needed beside customer_id, which is a plain uint64_t and does not tell the kind. The requests
  // that are sent avoid this by having a separate request, with a typed id, for each kind.
  WIRE(std::string, customer_type);
  WIRE(uint64_t, customer_id);
};
// Shares 1902 with ResponseCustomerGetReceivedHelpList, which is the mapped one. A reply part is
// told by its number, so mapping both would leave two types for 1902.
UNMAPPED_REPLY(ResponseCustomerTouchCustomer, 1902) {
  WIRE(bool, return_time_update);
};

REQUEST(RequestCustomerGetReceivedHelpListByUserId, 1903, "api/customer/get_received_help_list_by_user_id") {
  WIRE(Id<struct User>, target_user_id);
};
// Has the six help lists of ResponseCustomerGetReceivedHelpList but no other_list; the caller has
// already named the player in target_user_id.
REPLY(ResponseCustomerGetReceivedHelpListByUserId, 1903) {
  WIRE(List<UserArrivalSpecialCustomerHelp>, user_arrival_special_customer_help_list);
  WIRE(List<OtherArrivalSpecialCustomer>, other_arrival_special_customer_list);
  WIRE(List<OtherArrivalSpecialCustomerOrder>, other_arrival_special_customer_order_list);
  WIRE(List<UserArrivalVipCustomerHelp>, user_arrival_vip_customer_help_list);
  WIRE(List<OtherArrivalVipCustomer>, other_arrival_vip_customer_list);
  WIRE(List<OtherArrivalVipCustomerOrder>, other_arrival_vip_customer_order_list);
};

// Never sent.
REQUEST(RequestCustomerAddDish, 1909, "api/customer/add_dish") {
  WIRE(Id<struct User>, user_id);  // in addition to the common one
  WIRE(uint64_t, customer_id);
  WIRE(std::string, customer_type);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(uint64_t, dish_count);
};
UNMAPPED_REPLY(ResponseCustomerAddDish, 1909) {
  WIRE(std::string, dish_result);
};

// Never sent.
REQUEST(RequestCustomerSendHelpRequest, 1917, "api/customer/send_help_request"){};
UNMAPPED_REPLY(ResponseCustomerSendHelpRequest, 1917) {
  WIRE(List<UserFriend>, help_list);
};

REQUEST(RequestCustomerComingTakeout, 1921, "api/customer/coming_takeout"){};
REPLY(ResponseCustomerComingTakeout, 1921) {
  WIRE(List<UserTakeoutCustomerCondition>, user_takeout_customer_condition_list);
  WIRE(List<UserArrivalTakeoutCustomer>, user_arrival_takeout_customer_list);
};

REQUEST(RequestCustomerForceClosedTakeout, 1922, "api/customer/force_closed_takeout") {
  // Names an arrival, not a condition: the id belongs to a record such as those in
  // user_arrival_takeout_customer_list.
  WIRE(Id<struct UserArrivalTakeoutCustomer>, user_arrival_takeout_customer_id);
};
// The conditions come as a list, but the customer as one record that has to be matched with the
// arrivals already held.
REPLY(ResponseCustomerForceClosedTakeout, 1922) {
  WIRE(List<UserTakeoutCustomerCondition>, user_takeout_customer_condition_list);
  WIRE(std::shared_ptr<UserArrivalTakeoutCustomer>, user_arrival_takeout_customer_data);
};

REQUEST(RequestCustomerDeliveryTakeout, 1923, "api/customer/delivery_takeout") {
  WIRE(Id<struct UserArrivalTakeoutCustomer>, user_arrival_takeout_customer_id);
};
// A takeout delivery names only the customer. It has no order id and no step, unlike the special
// and VIP deliveries.
REPLY(ResponseCustomerDeliveryTakeout, 1923) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserTakeoutCustomerCondition>, user_takeout_customer_condition_list);
  WIRE(std::shared_ptr<UserArrivalTakeoutCustomer>, user_arrival_takeout_customer_data);
  WIRE(List<UserDish>, user_dish_list);
  // Base and bonus amounts come in separate members, for coins and for experience, so they can be
  // shown apart.
  WIRE(int32_t, base_coin);
  WIRE(int32_t, base_exp);
  WIRE(int32_t, bonus_coin);
  WIRE(int32_t, bonus_exp);
  // Read this together with uptension_start: the time alone does not say whether the period is new
  // or was already running.
  WIRE(base::DateTime, uptension_period_datetime);
  WIRE(bool, uptension_start);  // true if it began with this delivery
};

REQUEST(RequestCustomerGetSpecialOrderDetail, 1941, "api/customer/get_special_order_detail") {
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);
};
REPLY(ResponseCustomerGetSpecialOrderDetail, 1941) {
  // A list in spite of its singular name: one customer can have several orders.
  WIRE(List<UserArrivalSpecialCustomerOrder>, special_customer_order_detail);
};

REQUEST(RequestCustomerComingSpecial, 1942, "api/customer/coming_special"){};
// The members lack the user_ prefix that ResponseCustomerComingTakeout and the delivery replies
// put before the same kinds of list. Take each name from its own reply.
REPLY(ResponseCustomerComingSpecial, 1942) {
  WIRE(List<UserSpecialCustomerCondition>, special_customer_condition_list);
  WIRE(List<UserArrivalSpecialCustomer>, arrival_special_customer_list);
};

REQUEST(RequestCustomerTouchSpecial, 1943, "api/customer/touch_special") {
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);
};
// Gives the customer together with the orders, whose ids RequestCustomerDeliverySpecial needs.
// Orders therefore have to be fetched here, by GetList or by GetSpecialOrderDetail before a
// delivery.
REPLY(ResponseCustomerTouchSpecial, 1943) {
  WIRE(std::shared_ptr<UserArrivalSpecialCustomer>, arrival_special_customer);
  WIRE(List<UserArrivalSpecialCustomerOrder>, arrival_special_customer_order_list);
};

REQUEST(RequestCustomerForceClosedSpecial, 1944, "api/customer/force_closed_special") {
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);
};
// The customer is in closed_special_customer, not under the arrival name that
// ResponseCustomerTouchSpecial uses for the same type.
REPLY(ResponseCustomerForceClosedSpecial, 1944) {
  WIRE(List<UserSpecialCustomerCondition>, special_customer_condition_list);
  WIRE(std::shared_ptr<UserArrivalSpecialCustomer>, closed_special_customer);
};

REQUEST(RequestCustomerDeliverySpecial, 1945, "api/customer/delivery_special") {
  WIRE(Id<struct UserArrivalSpecialCustomerOrder>,
       user_arrival_special_customer_order_id);  // the UserArrivalSpecialCustomerOrder
  // One request covers one step. Taking an order through steps 1, 2 and 3 means three requests
  // with the same order id.
  WIRE(int32_t, step);                           // 1 to 3
};
// Returns the whole picture after a step: the customer, the orders, the dishes and the amounts
// earned, so the client need not work them out itself.
REPLY(ResponseCustomerDeliverySpecial, 1945) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserSpecialCustomerCondition>, user_special_customer_condition_list);
  WIRE(std::shared_ptr<UserArrivalSpecialCustomer>, user_arrival_special_customer);
  WIRE(List<UserArrivalSpecialCustomerOrder>, user_arrival_special_customer_order_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(int32_t, base_coin);
  WIRE(int32_t, base_exp);
  WIRE(int32_t, bonus_coin);
  WIRE(int32_t, bonus_exp);
  // Only a flag; no member of its own tells what the reward consists of.
  WIRE(bool, step_reward);
  WIRE(base::DateTime, uptension_period_datetime);
  WIRE(bool, uptension_start);  // true if it began with this delivery
};

REQUEST(RequestCustomerDeliverySpecialHelp, 1946, "api/customer/delivery_special_help") {
  WIRE(Id<struct UserArrivalSpecialCustomerOrder>,
       user_arrival_special_customer_order_id);  // an OtherArrivalSpecialCustomerOrder
  WIRE(int32_t, step);                           // 1 to 3
};
// Differs from ResponseCustomerDeliverySpecial in that the customer and orders are Other records.
// It has neither the conditions nor uptension_start, so code shared by both must not expect them.
REPLY(ResponseCustomerDeliverySpecialHelp, 1946) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<OtherArrivalSpecialCustomer>, other_arrival_special_customer);
  WIRE(List<OtherArrivalSpecialCustomerOrder>, other_arrival_special_customer_order_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(int32_t, base_coin);
  WIRE(int32_t, base_exp);
  WIRE(int32_t, bonus_coin);
  WIRE(int32_t, bonus_exp);
  WIRE(bool, step_reward);
  WIRE(base::DateTime, uptension_period_datetime);
};

REQUEST(RequestCustomerCloseReceivedSpecialHelp, 1947, "api/customer/close_received_special_help") {
  WIRE(Id<struct UserArrivalSpecialCustomerHelp>, user_arrival_special_customer_help_id);
};
// Has the special lists and other_list of ResponseCustomerGetReceivedHelpList but none for VIP.
// VIP help already held must be left alone when this arrives.
REPLY(ResponseCustomerCloseReceivedSpecialHelp, 1947) {
  WIRE(List<UserArrivalSpecialCustomerHelp>, user_arrival_special_customer_help_list);
  WIRE(List<OtherArrivalSpecialCustomer>, other_arrival_special_customer_list);
  WIRE(List<OtherArrivalSpecialCustomerOrder>, other_arrival_special_customer_order_list);
  WIRE(List<Other>, other_list);
};

REQUEST(RequestCustomerSendSpecialHelpRequest, 1948, "api/customer/send_special_help_request") {
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);
};
// Returns only the customer. The help records for it come from GetSendedSpecialHelpByCustomer.
REPLY(ResponseCustomerSendSpecialHelpRequest, 1948) {
  WIRE(std::shared_ptr<UserArrivalSpecialCustomer>, arrival_special_customer);
};

// The spelling "sended" is part of the path, so correcting it there would address a different one.
REQUEST(RequestCustomerGetSendedSpecialHelpByCustomer, 1949,
        "api/customer/get_sended_special_help_by_customer") {
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);
};
// Shows help from the asking side: the user's own customer and orders, with Other records for the
// help. The last two lists describe the players involved and what their avatars wear.
REPLY(ResponseCustomerGetSendedSpecialHelpByCustomer, 1949) {
  WIRE(std::shared_ptr<UserArrivalSpecialCustomer>, user_arrival_special_customer);
  WIRE(List<UserArrivalSpecialCustomerOrder>, user_arrival_special_customer_order_list);
  WIRE(List<OtherArrivalSpecialCustomerHelp>, other_arrival_special_customer_help_list);
  WIRE(List<Other>, other_list);
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

REQUEST(RequestCustomerCallSpecialByItem, 1950, "api/customer/call_special_by_item") {
  WIRE(Id<struct ItemCafe>, item_cafe_id);
};
// Returns conditions and items but no arrivals. Those are listed by ResponseCustomerComingSpecial.
REPLY(ResponseCustomerCallSpecialByItem, 1950) {
  WIRE(List<UserSpecialCustomerCondition>, user_special_customer_condition_list);
  WIRE(List<UserItem>, user_item_list);
};

REQUEST(RequestCustomerGetVipOrderDetail, 1961, "api/customer/get_vip_order_detail") {
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
};
REPLY(ResponseCustomerGetVipOrderDetail, 1961) {
  // Named in the singular but a list, like its twin in the special reply.
  WIRE(List<UserArrivalVipCustomerOrder>, vip_customer_order_detail);
};

REQUEST(RequestCustomerComingVip, 1962, "api/customer/coming_vip"){};
REPLY(ResponseCustomerComingVip, 1962) {
  WIRE(List<UserVipCustomerCondition>, vip_customer_condition_list);
  WIRE(List<UserArrivalVipCustomer>, arrival_vip_customer_list);
  // The key on the wire is spelled "custmer", so the member needs WIRE_KEY to have the regular
  // spelling. ResponseCustomerComingSpecial has no such count.
  WIRE_KEY(int32_t, comeable_vip_customer_count, "comeable_vip_custmer_count");
};

REQUEST(RequestCustomerTouchVip, 1963, "api/customer/touch_vip") {
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
};
// Supplies the order ids for RequestCustomerDeliveryVip, as ResponseCustomerTouchSpecial does for
// special customers.
REPLY(ResponseCustomerTouchVip, 1963) {
  WIRE(std::shared_ptr<UserArrivalVipCustomer>, arrival_vip_customer);
  WIRE(List<UserArrivalVipCustomerOrder>, arrival_vip_customer_order_list);
};

REQUEST(RequestCustomerForceClosedVip, 1964, "api/customer/force_closed_vip") {
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
};
// Uses closed_vip_customer for the customer, following the naming of the special twin.
REPLY(ResponseCustomerForceClosedVip, 1964) {
  WIRE(List<UserVipCustomerCondition>, vip_customer_condition_list);
  WIRE(std::shared_ptr<UserArrivalVipCustomer>, closed_vip_customer);
};

REQUEST(RequestCustomerDeliveryVip, 1965, "api/customer/delivery_vip") {
  WIRE(Id<struct UserArrivalVipCustomerOrder>,
       user_arrival_vip_customer_order_id);  // the UserArrivalVipCustomerOrder
  WIRE(int32_t, step);                       // 1 to 3
};
// Has the counterparts of all members of ResponseCustomerDeliverySpecial and adds event points,
// both as a list of records and as base and bonus amounts. Code written for both kinds must treat
// event points as VIP only.
REPLY(ResponseCustomerDeliveryVip, 1965) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserVipCustomerCondition>, user_vip_customer_condition_list);
  WIRE(std::shared_ptr<UserArrivalVipCustomer>, user_arrival_vip_customer);
  WIRE(List<UserArrivalVipCustomerOrder>, user_arrival_vip_customer_order_list);
  WIRE(List<UserEventPoint>, user_event_point_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(int32_t, base_coin);
  WIRE(int32_t, base_exp);
  WIRE(int32_t, base_event_point);
  WIRE(int32_t, bonus_coin);
  WIRE(int32_t, bonus_exp);
  WIRE(int32_t, bonus_event_point);
  WIRE(bool, step_reward);
  WIRE(base::DateTime, uptension_period_datetime);
  WIRE(bool, uptension_start);  // true if it began with this delivery
};

REQUEST(RequestCustomerDeliveryVipHelp, 1966, "api/customer/delivery_vip_help") {
  WIRE(Id<struct UserArrivalVipCustomerOrder>,
       user_arrival_vip_customer_order_id);  // an OtherArrivalVipCustomerOrder
  WIRE(int32_t, step);                       // 1 to 3
};
// Event points are here as well, so a helper's own records change too. As in the special twin, the
// conditions and uptension_start are absent.
REPLY(ResponseCustomerDeliveryVipHelp, 1966) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<OtherArrivalVipCustomer>, other_arrival_vip_customer);
  WIRE(List<OtherArrivalVipCustomerOrder>, other_arrival_vip_customer_order_list);
  WIRE(List<UserEventPoint>, user_event_point_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(int32_t, base_coin);
  WIRE(int32_t, base_exp);
  WIRE(int32_t, base_event_point);
  WIRE(int32_t, bonus_coin);
  WIRE(int32_t, bonus_exp);
  WIRE(int32_t, bonus_event_point);
  WIRE(bool, step_reward);
  WIRE(base::DateTime, uptension_period_datetime);
};

REQUEST(RequestCustomerCloseReceivedVipHelp, 1967, "api/customer/close_received_vip_help") {
  WIRE(Id<struct UserArrivalVipCustomerHelp>, user_arrival_vip_customer_help_id);
};
// Covers VIP help only, so special help already held must stay untouched.
REPLY(ResponseCustomerCloseReceivedVipHelp, 1967) {
  WIRE(List<UserArrivalVipCustomerHelp>, user_arrival_vip_customer_help_list);
  WIRE(List<OtherArrivalVipCustomer>, other_arrival_vip_customer_list);
  WIRE(List<OtherArrivalVipCustomerOrder>, other_arrival_vip_customer_order_list);
  WIRE(List<Other>, other_list);
};

REQUEST(RequestCustomerSendVipHelpRequest, 1968, "api/customer/send_vip_help_request") {
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
};
// As with special customers, the help records are not included; ask for them with
// GetSendedVipHelpByCustomer.
REPLY(ResponseCustomerSendVipHelpRequest, 1968) {
  WIRE(std::shared_ptr<UserArrivalVipCustomer>, arrival_vip_customer);
};

REQUEST(RequestCustomerGetSendedVipHelpByCustomer, 1969, "api/customer/get_sended_vip_help_by_customer") {
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
};
// Mirrors the special twin member by member, with VIP types in place of the special ones.
REPLY(ResponseCustomerGetSendedVipHelpByCustomer, 1969) {
  WIRE(std::shared_ptr<UserArrivalVipCustomer>, user_arrival_vip_customer);
  WIRE(List<UserArrivalVipCustomerOrder>, user_arrival_vip_customer_order_list);
  WIRE(List<OtherArrivalVipCustomerHelp>, other_arrival_vip_customer_help_list);
  WIRE(List<Other>, other_list);
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

REQUEST(RequestCustomerCallVipByItem, 1970, "api/customer/call_vip_by_item") {
  WIRE(Id<struct ItemCafe>, item_cafe_id);
};
// The item list reflects the item named in the request; arrivals have to be asked for with
// ComingVip.
REPLY(ResponseCustomerCallVipByItem, 1970) {
  WIRE(List<UserVipCustomerCondition>, user_vip_customer_condition_list);
  WIRE(List<UserItem>, user_item_list);
};

}  // namespace wire
