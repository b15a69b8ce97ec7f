/*
 * Brings the player's state up to date with a reply from the server. ApplyReply handles the
 * records in order, each in two passes. TakeRecords looks through the record's fields and hands
 * those of a known type, such as wire::User, to the Take function for that type, whichever reply
 * holds them. TakeOneOf then calls the Take function for that one type of reply, if it is listed.
 * Three replies skip the first pass because their own functions handle their fields. Most results
 * end up in the objects behind ThePlayer().
 */
#include "state/reply/reply_dispatch.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>

#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/furnishings.h"
#include "state/cafe/uptension.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/decks.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/food_stock.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/missions/events.h"
#include "state/missions/mission.h"
#include "state/orders/cafe_orders.h"
#include "state/player/avatar.h"
#include "state/player/inventory.h"
#include "state/player/notice_queue.h"
#include "state/player/player.h"
#include "state/player/present_box.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/reply/reply.h"
#include "state/reply/server.h"
#include "state/story/adventures.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master_lookups.h"
#include "wire/records.h"

namespace state {
namespace {

// Wraps a single record in a list, which the player's state expects. An absent record gives an absent list.
template <typename Record>
wire::List<Record> ListOf(const std::shared_ptr<Record>& record) {
  // A list holding a null pointer would not be empty, and loops such as the one over users would
  // dereference it.
  return record ? wire::List<Record>{record} : wire::List<Record>();
}

// --- one function for each type of record, whichever reply contains it ---

void Take(const wire::List<wire::User>& users) {
  // Their sums contain the sales until now, which must not be added later.
  if (!users.empty()) ThePlayer().cafe->trays->EatFromTrays();
  for (const auto& user : users) {
    ThePlayer().user->Update(user.get());
    User::Status& status = ThePlayer().user->status;
    status.user_name = user->_user_name;
    status.greeting = user->_one_word_message;
    // std::exchange stores the new name and returns the old one, so the callback runs only on a
    // change and with the new name in place: "Rose" to "Lily" calls it, a second "Lily" doesn't.
    if (std::exchange(status.cafe_name, user->_cafe_name) != user->_cafe_name) status.did_cafe_name_update();
    ThePlayer().cafe->furniture->Update(*user);
    ThePlayer().decks->Update(*user);
    ThePlayer().stages->Update(*user);
    ThePlayer().tutorial->UpdateUser(*user);
  }
}
void Take(const wire::List<wire::UserCafe>& cafes) {
  for (const auto& cafe : cafes) ThePlayer().cafe->furniture->UpdateFloorAndWall(*cafe);
}
// Numbers the pieces anew. Replies list them before the dishes on them.
void Take(const wire::List<wire::UserCafeFurniture>& pieces) {
  ThePlayer().cafe->furniture->ReplacePieces(pieces);
  // Comes second so that the stoves are updated with the new pieces in place.
  ThePlayer().cafe->UpdateStoves();
}
void Take(const wire::List<wire::UserCooking>& cookings) {
  ThePlayer().cafe->UpdateCookings(cookings);
}
void Take(const wire::List<wire::UserCafeEffect>& effects) {
  ThePlayer().user->status.buff.UpdateItemEffect(effects);
}
void Take(const wire::List<wire::UserTrayService>& trays) {
  ThePlayer().cafe->dishes->Update(trays);
  ThePlayer().cafe->trays->Update(trays);
}
void Take(const wire::List<wire::UserItem>& items) {
  ThePlayer().inventory->UpdateItems(items);
}
void Take(const wire::List<wire::UserFood>& foods) {
  ThePlayer().foods->Merge(foods);
}
void Take(const wire::List<wire::UserDish>& dishes) {
  ThePlayer().cafe->dishes->Update(dishes);
}
void Take(const wire::List<wire::UserGrade>& grades) {
  ThePlayer().cafe->dishes->Update(grades);
}
void Take(const wire::List<wire::UserCard>& cards) {
  ThePlayer().cafe->cards->Update(cards);
}
void Take(const wire::List<wire::UserFurniture>& owned) {
  ThePlayer().cafe->furniture->MergeOwned(owned);
}
void Take(const wire::List<wire::UserStage>& stages) {
  ThePlayer().stages->UpdateUserStage(stages);
}
void Take(const wire::List<wire::UserEventPoint>& points) {
  ThePlayer().events->Update(points);
}
void Take(const wire::List<wire::UserAvatarCostume>& owned) {
  ThePlayer().avatar->UpdateHasParts(owned);
}
void Take(const wire::List<wire::UserEquipAvatarCostume>& worn) {
  ThePlayer().avatar->UpdateParts(worn);
}
void Take(const wire::List<wire::UserAssist>& helps) {
  for (const auto& help : helps) ThePlayer().user->UpdateHelpCount(help.get());
}
void Take(const wire::List<wire::UserAssistableDetail>& today) {
  for (const auto& detail : today) ThePlayer().user->status.UpdateAssistTodayList(*detail);
}
void Take(const wire::List<wire::UserFirstTutorial>& steps) {
  for (const auto& step : steps) ThePlayer().tutorial->UpdateFirst(step);
}
void Take(const wire::List<wire::UserUptension>& times) {
  // With several entries the last one wins; an empty list leaves the end time as it is.
  for (const auto& time : times) ThePlayer().cafe->uptension->end_time = time->_effect_period_datetime;
}

void Take(const wire::List<wire::UserBeginnerMissionPageCondition>& notebooks) {
  for (const auto& notebook : notebooks) ThePlayer().user->UpdateNotebook(*notebook);
}

// Customers and their orders: special customers, VIPs or takeout customers.
template <typename Record>
  requires requires(CafeOrders& orders, const wire::List<Record>& news) { orders.Update(news); }
// The constraint admits just the records for which CafeOrders has an Update. A type listed in
// TakeRecords with neither such an Update nor a Take of its own is a compile error, not a silent
// gap.
void Take(const wire::List<Record>& news) {
  ThePlayer().cafe->orders->Update(news);
}

// Replies that have rules of their own below.
bool IsTakenOtherwise(const wire::AnyRecord& reply) {
  // Without this exception, the foods of ResponseCafeGet would go through Merge as well as
  // Replace, and the lists of ResponseCustomerGetList would reach CafeOrders twice.
  return reply.Is<wire::ResponseAccountLogin>() || reply.Is<wire::ResponseCafeGet>() ||
         reply.Is<wire::ResponseCustomerGetList>();
}
// The screen adds the earnings of a delivery itself while it counts them up, so these replies don't update
// the player's status.
bool IsDelivery(const wire::AnyRecord& reply) {
  // Only the wire::User field is held back; TakeFields still applies the other known records of a
  // delivery.
  return reply.Is<wire::ResponseCustomerDeliveryTakeout>() ||
         reply.Is<wire::ResponseCustomerDeliverySpecial>() || reply.Is<wire::ResponseCustomerDeliveryVip>() ||
         reply.Is<wire::ResponseCustomerDeliverySpecialHelp>() ||
         reply.Is<wire::ResponseCustomerDeliveryVipHelp>();
}

// Applies the field if it holds this type, and returns whether it did. The Take functions for
// lists must be declared above this template: the call depends on its parameter, and
// argument-dependent lookup searches the namespace of the wire types, not this one.
template <typename Record>
bool TakeField(const wire::Field& field, const void* reply) {
  // Types are compared by address, which relies on a single type object for each record type.
  if (field.type != &wire::TypeOf<Record>()) return false;
  if (field.kind == wire::Kind::Records) {
    Take(field.In<wire::List<Record>>(reply));
  } else {
    Take(ListOf(field.In<std::shared_ptr<Record>>(reply)));
  }
  return true;
}

// The outer loop runs over the fields, so records are applied in the order of the reply's fields,
// not in that of the template arguments. Furniture listed before cookings is thus renumbered
// before UpdateCookings runs. For each field the fold stops at the first matching type; a field of
// no listed type is passed over.
template <typename... Records>
void TakeFields(const wire::AnyRecord& reply) {
  for (const wire::Field& field : reply.type().Fields()) {
    if (field.type == &wire::TypeOf<wire::User>() && IsDelivery(reply)) continue;
    (TakeField<Records>(field, reply.get()) || ...);
  }
}

// A new type of record needs an entry in this list besides its Take function, or its fields are
// ignored. The order of the entries doesn't matter, as a field matches at most one.
void TakeRecords(const wire::AnyRecord& reply) {
  if (IsTakenOtherwise(reply)) return;
  TakeFields<wire::User, wire::UserCafe, wire::UserCafeFurniture, wire::UserCooking, wire::UserCafeEffect,
             wire::UserTrayService, wire::UserItem, wire::UserFood, wire::UserDish, wire::UserGrade,
             wire::UserCard, wire::UserFurniture, wire::UserStage, wire::UserEventPoint,
             wire::UserAvatarCostume, wire::UserEquipAvatarCostume, wire::UserAssist,
             wire::UserAssistableDetail, wire::UserFirstTutorial, wire::UserUptension,
             wire::UserBeginnerMissionPageCondition, wire::UserTakeoutCustomerCondition,
             wire::UserArrivalTakeoutCustomer, wire::UserSpecialCustomerCondition,
             wire::UserArrivalSpecialCustomer, wire::UserArrivalSpecialCustomerOrder,
             wire::UserVipCustomerCondition, wire::UserArrivalVipCustomer, wire::UserArrivalVipCustomerOrder>(
      reply);
}

// --- rules for single replies ---

void Take(const wire::ResponseBaseBase& reply) {
  // A default DateTime counts as no time and must not reset the clock.
  if (reply._server_datetime != base::DateTime()) SetServerTime(reply._server_datetime);
}

void Take(const wire::ResponseAccountLogin& reply) {
  // On a redirect nothing else in the login is used: no account is kept and the user isn't begun.
  if (reply._should_redirect_judge_flag) return Server::GoToReview();
  if (reply._account_data) {
    SavedLogin::KeepAccount(uint64_t{reply._account_data->_id}, reply._account_data->_account_token);
  }
  // This call and the next also run when the login has no user data, and then BeginWith gets a
  // null pointer. The updates further down dereference the user, so they have to stay behind the
  // check.
  ThePlayer().user->BeginWith(reply._user_data.get());
  ThePlayer().user->UpdateUserPolicy(reply._user_policy_version, reply._user_policy_data.get());
  if (!reply._user_data) return;
  ThePlayer().decks->Update(*reply._user_data);
  ThePlayer().stages->Update(*reply._user_data);
  ThePlayer().tutorial->UpdateUser(*reply._user_data);
}

void Take(const wire::ResponseUserPolicyRead& reply) {
  User& user = *ThePlayer().user;
  // Passes back the version that the user already has, so that only the policy data comes from
  // this reply.
  user.UpdateUserPolicy(user.term_of_service_version, reply._user_policy_data.get());
}

void TakeDownloads(const auto& reply) {
  ThePlayer().schedule->Update(reply._schedule_recent_setting_list);
  ThePlayer().user->UpdateRevision(reply._resource_revision);
}
void Take(const wire::ResponseDownloadGetList& reply) {
  TakeDownloads(reply);
}
void Take(const wire::ResponseDownloadGetList2& reply) {
  TakeDownloads(reply);
}

// Furniture and foods go to ReplaceOwned and Replace, where the general functions use MergeOwned
// and Merge, and grades go to BeginWith instead of Update. The reply must therefore stay in
// IsTakenOtherwise.
void Take(const wire::ResponseCafeGet& reply) {
  ThePlayer().cafe->furniture->ReplaceOwned(reply._user_furniture_list);
  ThePlayer().foods->Replace(reply._user_food_list);
  ThePlayer().cafe->dishes->Update(reply._user_dish_list);
  ThePlayer().cafe->dishes->BeginWith(reply._user_grade_list);
}

void Take(const wire::ResponseCafeGetShop& reply) {
  ThePlayer().cafe->furniture->UpdateShop(reply._shop_furniture_list);
}

// TakeRecords has already applied the reply's records, so the count is updated after them.
void Take(const wire::ResponseCafeSync&) {
  ThePlayer().cafe->orders->UpdateAppearCount();
}

void Take(const wire::ResponseCustomerGetList& reply) {
  ThePlayer().cafe->uptension->end_time = reply._uptension_period_datetime;  // friends may have started it
  // Conditions go in first, then arrived customers, their orders and the closed customers. This
  // order is fixed here, whereas TakeFields would follow the reply's fields. UpdateAppearCount is
  // last, when all the lists are in place.
  CafeOrders& orders = *ThePlayer().cafe->orders;
  orders.Update(reply._special_customer_condition_list);
  orders.Update(reply._vip_customer_condition_list);
  orders.Update(reply._takeout_customer_condition_list);
  orders.Update(reply._arrival_special_customer_list);
  orders.Update(reply._arrival_vip_customer_list);
  orders.Update(reply._arrival_takeout_customer_list);
  orders.Update(reply._arrival_special_customer_order_list);
  orders.Update(reply._arrival_vip_customer_order_list);
  orders.special.UpdateClosed(reply._closed_special_customer_list);
  orders.vip.UpdateClosed(reply._closed_vip_customer_list);
  orders.UpdateAppearCount();
}

void Take(const wire::ResponseClerkTouch& reply) {
  ThePlayer().decks->UpdateLockTimes(reply._user_cafe_card_touch_lock_list);
}

void Take(const wire::ResponseCustomerComingVip& reply) {
  ThePlayer().cafe->orders->vip.appear_count = reply._comeable_vip_customer_count;
}

// --- friends ---

void Take(const wire::ResponseFootprintGetList& reply) {
  ThePlayer().friends->UpdateFootprints(reply);
}

// FromReply combines the separate lists into the helps that UpdateHelps takes. did_calls_change
// must follow, so that whoever is told finds the new helps.
void TakeSpecialHelp(const auto& reply) {
  ThePlayer().cafe->orders->special.UpdateHelps(HelpSpecialOrder::FromReply(
      reply._user_arrival_special_customer_help_list, reply._other_arrival_special_customer_list,
      reply._other_arrival_special_customer_order_list, &reply._other_list));
  ThePlayer().cafe->orders->did_calls_change();
}
void TakeVipHelp(const auto& reply) {
  ThePlayer().cafe->orders->vip.UpdateHelps(HelpVipOrder::FromReply(
      reply._user_arrival_vip_customer_help_list, reply._other_arrival_vip_customer_list,
      reply._other_arrival_vip_customer_order_list, &reply._other_list));
  ThePlayer().cafe->orders->did_calls_change();
}

// did_calls_change runs twice for this reply, the first time while the VIP helps are still the
// previous ones.
void Take(const wire::ResponseCustomerGetReceivedHelpList& reply) {
  TakeSpecialHelp(reply);
  TakeVipHelp(reply);
}
void Take(const wire::ResponseCustomerCloseReceivedSpecialHelp& reply) {
  TakeSpecialHelp(reply);
}
void Take(const wire::ResponseCustomerCloseReceivedVipHelp& reply) {
  TakeVipHelp(reply);
}

// Help for another player's customer touches two places: the visited cafe, which gets the customer
// and the orders, and the player's own list of calls, where the customer's id identifies the call.
// Without a customer there is no id, so both are left alone.
void Take(const wire::ResponseCustomerDeliverySpecialHelp& reply) {
  const auto& customer = reply._other_arrival_special_customer;
  if (!customer) return;
  ThePlayer().visit->UpdateCustomers(*customer, reply._other_arrival_special_customer_order_list);
  ThePlayer().cafe->orders->special.AnswerCall(uint64_t{customer->_id});
  ThePlayer().cafe->orders->did_calls_change();
}
void Take(const wire::ResponseCustomerDeliveryVipHelp& reply) {
  const auto& customer = reply._other_arrival_vip_customer;
  if (!customer) return;
  ThePlayer().visit->UpdateCustomers(*customer, reply._other_arrival_vip_customer_order_list);
  ThePlayer().cafe->orders->vip.AnswerCall(uint64_t{customer->_id});
  ThePlayer().cafe->orders->did_calls_change();
}

// --- stories and tutorials ---

void Take(const wire::ResponseAdventureGetList& reply) {
  ThePlayer().adventures->Replace(reply._user_adventure_list);
}
void Take(const wire::ResponseAdventureRead& reply) {
  ThePlayer().adventures->UpdateRead(reply._user_adventure);
}

void Take(const wire::ResponseTutorialGetList& reply) {
  ThePlayer().tutorial->ReplaceAchieved(reply._user_achieved_tutorial_list);
}
void Take(const wire::ResponseTutorialAchieve& reply) {
  ThePlayer().tutorial->AddAchieved(reply._user_achieved_tutorial_data);
}

// --- the rest ---

void Take(const wire::ResponseClerkGetCafeDeck& reply) {
  ThePlayer().decks->Update(reply._user_cafe_deck_list, reply._user_cafe_deck_member_list,
                            reply._user_cafe_card_touch_lock_list);
}

// Covers one deck, unlike the reply above with its list of decks. Without the deck its members are
// ignored too.
void Take(const wire::ResponseClerkSetCafeDeck& reply) {
  if (!reply._user_cafe_deck_data) return;
  ThePlayer().decks->Update(reply._user_cafe_deck_data, reply._user_cafe_deck_member_list);
}

// --- presents ---

void TakeBox(const auto& reply) {
  // The list in these replies takes the place of the box's contents. ResponseRewardReceive and
  // ResponseRewardAddPresentboxList only take out or add presents, so they use Delete and Add.
  ThePlayer().present_box->Update(reply._other_list);
  ThePlayer().present_box->Replace(reply._user_presentbox_list);
}

void Take(const wire::ResponseRewardGetList& reply) {
  TakeBox(reply);
}
void Take(const wire::ResponseRewardReceiveAll& reply) {
  TakeBox(reply);
}
void Take(const wire::ResponseRewardReceive& reply) {
  for (const auto& present : reply._user_presentbox_list_by_received)
    ThePlayer().present_box->Delete(present->_id);
}
void Take(const wire::ResponseRewardAddPresentboxList& reply) {
  ThePlayer().present_box->Add(reply._user_presentbox_list);
}

void Take(const wire::ResponseMissionProgressMissionList& reply) {
  // Completing the last page fills the notebook: if that page is 7, the list [6,7] does so and [6]
  // doesn't. TakeRecords has by then applied any notebook record of this reply, so that record
  // can't overwrite the result.
  const auto& pages = reply._beginner_mission_page_condition_id_list_by_complete;
  if (std::ranges::find(pages, master::GetBeginnerMissionLastPageId()) != pages.end())
    ThePlayer().user->FillNotebook();
  for (std::string& text : NoticesOf(reply)) AddNotice(std::move(text));
}

void Take(const wire::ResponseMissionClearFameMissionList& reply) {
  for (std::string& text : NoticesOf(reply)) AddNotice(std::move(text));
}

// Calls the Take function for the record's own type, or none if the type isn't listed. This
// template has to stay below those functions, since overloads declared after it wouldn't be found.
template <typename... Replies>
void TakeOneOf(const wire::AnyRecord& record) {
  const auto take = [&]<typename Record>(std::type_identity<Record>) {
    if (!record.Is<Record>()) return false;
    // The cast relies on the type check just before it.
    Take(*static_cast<const Record*>(record.get()));
    return true;
  };
  (take(std::type_identity<Replies>()) || ...);
}

}  // namespace

// To support a new reply, write a Take function above and list its type here. A listed type
// without a function fails to compile, but a function whose type isn't listed is never called.
void ApplyReply(const Reply& reply) {
  for (const wire::AnyRecord& record : reply.records) {
    // Goes first so that the rules for single replies find the records already applied; those for
    // ResponseCafeSync and the notebook rely on it.
    TakeRecords(record);
    TakeOneOf<wire::ResponseBaseBase, wire::ResponseAccountLogin, wire::ResponseUserPolicyRead,
              wire::ResponseDownloadGetList2, wire::ResponseCafeGet, wire::ResponseCafeGetShop,
              wire::ResponseCafeSync, wire::ResponseClerkGetCafeDeck, wire::ResponseClerkSetCafeDeck,
              wire::ResponseRewardGetList, wire::ResponseRewardReceive, wire::ResponseRewardReceiveAll,
              wire::ResponseRewardAddPresentboxList, wire::ResponseMissionProgressMissionList,
              wire::ResponseMissionClearFameMissionList, wire::ResponseAdventureGetList,
              wire::ResponseAdventureRead, wire::ResponseTutorialGetList, wire::ResponseTutorialAchieve,
              wire::ResponseCustomerGetList, wire::ResponseClerkTouch, wire::ResponseCustomerComingVip,
              wire::ResponseFootprintGetList, wire::ResponseCustomerGetReceivedHelpList,
              wire::ResponseCustomerCloseReceivedSpecialHelp, wire::ResponseCustomerCloseReceivedVipHelp,
              wire::ResponseCustomerDeliverySpecialHelp, wire::ResponseCustomerDeliveryVipHelp,
              wire::ResponseDownloadGetList>(record);
  }
}

}  // namespace state
