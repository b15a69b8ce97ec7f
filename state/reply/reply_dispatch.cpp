#include "state/reply/reply_dispatch.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/uptension_data.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/deck_info.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/food_info.h"
#include "state/friends/friend_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/missions/mission_data.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/inventory_info.h"
#include "state/player/notice_queue.h"
#include "state/player/player_profile.h"
#include "state/player/present_box_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/reply/brm_response.h"
#include "state/reply/server.h"
#include "state/story/adventure_info.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master_lookups.h"
#include "wire/records.h"

namespace state {
namespace {

// Wraps a single record in a list, which the player's state expects. An absent record gives an absent list.
template <typename Record>
wire::List<Record> ListOf(const std::shared_ptr<Record>& record) {
  return record ? wire::List<Record>{record} : wire::List<Record>();
}

GameDataInfo& Player() {
  return GameDataInfo::Inst();
}
CafeInfo& Cafe() {
  return *Player().cafe_info;
}

void TakeFloorAndWall(const std::shared_ptr<wire::UserCafe>& cafe) {
  if (cafe) Cafe().furniture->UpdateDataFloorAndWall(*cafe);
}

// --- one function for each type of record, whichever reply contains it ---

void Take(const wire::List<wire::User>& users) {
  for (const auto& user : users) {
    Player().user->Update(user.get());
    UserInfo::Status& status = Player().user->user_status;
    status.user_name = user->_user_name;
    status.greeting = user->_one_word_message;
    if (std::exchange(status.cafe_name, user->_cafe_name) != user->_cafe_name) status.did_cafe_name_update();
    Cafe().furniture->UpdateData(*user);
    Player().deck->UpdateData(*user);
    Player().stage_info->UpdateData(*user);
    Player().tutorial->UpdateUser(*user);
  }
}
void Take(const wire::List<wire::UserTrayService>& trays) {
  Cafe().dishes->UpdateData(trays);
  Cafe().tray_service->UpdateData(trays);
}
void Take(const wire::List<wire::UserItem>& items) {
  Player().inventory->UpdateItems(items);
}
void Take(const wire::List<wire::UserFood>& foods) {
  Player().food_info->MergeData(foods);
}
void Take(const wire::List<wire::UserDish>& dishes) {
  Cafe().dishes->UpdateData(dishes);
}
void Take(const wire::List<wire::UserGrade>& grades) {
  Cafe().dishes->UpdateData(grades);
}
void Take(const wire::List<wire::UserCard>& cards) {
  Cafe().cards->UpdateData(cards);
}
void Take(const wire::List<wire::UserFurniture>& owned) {
  Cafe().furniture->MergeOwned(owned);
}
void Take(const wire::List<wire::UserStage>& stages) {
  Player().stage_info->UpdateUserStage(stages);
}
void Take(const wire::List<wire::UserEventPoint>& points) {
  Player().event_point->UpdateData(points);
}
void Take(const wire::List<wire::UserAvatarCostume>& owned) {
  Player().avatar->UpdateHasParts(owned);
}
void Take(const wire::List<wire::UserEquipAvatarCostume>& worn) {
  Player().avatar->UpdateParts(worn);
}
void Take(const wire::List<wire::UserAssist>& helps) {
  for (const auto& help : helps) Player().user->UpdateHelpCount(help.get());
}
void Take(const wire::List<wire::UserAssistableDetail>& today) {
  for (const auto& detail : today) Player().user->user_status.UpdateAssistTodayList(*detail);
}
void Take(const wire::List<wire::UserFirstTutorial>& steps) {
  for (const auto& step : steps) Player().tutorial->UpdateFirst(step);
}
void Take(const wire::List<wire::UserUptension>& times) {
  for (const auto& time : times) Cafe().uptension_data->end_time = time->_effect_period_datetime;
}

void Take(const wire::List<wire::UserBeginnerMissionPageCondition>& notebooks) {
  for (const auto& notebook : notebooks) Player().user->UpdateNotebook(*notebook);
}

// Customers and their orders: special customers, VIPs or takeout customers.
template <typename Record>
  requires requires(CafeOrderInfo& orders, const wire::List<Record>& news) { orders.UpdateData(news); }
void Take(const wire::List<Record>& news) {
  Cafe().order->UpdateData(news);
}

// Replies that have rules of their own below.
bool IsTakenOtherwise(const wire::AnyRecord& reply) {
  return reply.Is<wire::ResponseAccountLogin>() || reply.Is<wire::ResponseCafeGet>() ||
         reply.Is<wire::ResponseCustomerGetList>();
}
// The screen adds the earnings of a delivery itself while it counts them up, so these replies don't update
// the player's status.
bool IsDelivery(const wire::AnyRecord& reply) {
  return reply.Is<wire::ResponseCustomerDeliveryTakeout>() ||
         reply.Is<wire::ResponseCustomerDeliverySpecial>() || reply.Is<wire::ResponseCustomerDeliveryVip>() ||
         reply.Is<wire::ResponseCustomerDeliverySpecialHelp>() ||
         reply.Is<wire::ResponseCustomerDeliveryVipHelp>();
}

template <typename Record>
bool TakeField(const wire::Field& field, const void* reply) {
  if (field.type != &wire::TypeOf<Record>()) return false;
  if (field.kind == wire::Kind::Records) {
    Take(field.In<wire::List<Record>>(reply));
  } else {
    Take(ListOf(field.In<std::shared_ptr<Record>>(reply)));
  }
  return true;
}

template <typename... Records>
void TakeFields(const wire::AnyRecord& reply) {
  for (const wire::Field& field : reply.type().Fields()) {
    if (field.type == &wire::TypeOf<wire::User>() && IsDelivery(reply)) continue;
    (TakeField<Records>(field, reply.get()) || ...);
  }
}

void TakeRecords(const wire::AnyRecord& reply) {
  if (IsTakenOtherwise(reply)) return;
  TakeFields<wire::User, wire::UserTrayService, wire::UserItem, wire::UserFood, wire::UserDish,
             wire::UserGrade, wire::UserCard, wire::UserFurniture, wire::UserStage, wire::UserEventPoint,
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
  if (reply._server_datetime != base::DateTime()) SetServerTime(reply._server_datetime);
}

void Take(const wire::ResponseAccountLogin& reply) {
  if (reply._shouid_redirect_judge_flag) return Server::SetJudgeServerUrl();
  if (reply._account_data) {
    PlayerProfile::KeepAccount(reply._account_data->_id, reply._account_data->_account_token);
  }
  Player().user->UpdateData(reply._user_data.get());
  Player().user->UpdateUserPolicy(reply._user_policy_version, reply._user_policy_data.get());
  if (!reply._user_data) return;
  Player().deck->UpdateData(*reply._user_data);
  Player().stage_info->UpdateData(*reply._user_data);
  Player().tutorial->UpdateUser(*reply._user_data);
}

void Take(const wire::ResponseUserPolicyRead& reply) {
  UserInfo& user = *Player().user;
  user.UpdateUserPolicy(user.term_of_service_version, reply._user_policy_data.get());
}

void Take(const wire::ResponseDownloadGetList2& reply) {
  Player().schedule_info->UpdateData(reply._schedule_recent_setting_list);
  Player().user->UpdateRevision(reply._resource_revision);
}

void Take(const wire::ResponseCafeGet& reply) {
  Cafe().furniture->ReplaceOwned(reply._user_furniture_list);
  Player().food_info->ReplaceData(reply._user_food_list);
  Cafe().dishes->UpdateData(reply._user_dish_list);
  Cafe().dishes->BeginWith(reply._user_grade_list);
}

void Take(const wire::ResponseCafeGetShop& reply) {
  Cafe().furniture->UpdateShopData(reply._shop_furniture_list);
}

void Take(const wire::ResponseCafeLoad& reply) {
  TakeFloorAndWall(reply._user_cafe_data);
  Cafe().furniture->ReplacePieces(reply._user_cafe_furniture_list);
  Cafe().UpdateData(reply._user_cooking_list);
  Player().user->user_status.buff.UpdateItemEffect(reply._user_cafe_effect_list);
}

void Take(const wire::ResponseCafeSave& reply) {
  TakeFloorAndWall(reply._user_cafe_data);
  Cafe().furniture->ReplacePieces(reply._user_cafe_furniture_list);
  Cafe().UpdateData(reply._user_cooking_list);
}

void Take(const wire::ResponseCafeSync& reply) {
  Cafe().UpdateData(reply._user_cooking_list);
  Cafe().order->UpdateAppearCount();
}

void Take(const wire::ResponseCafeAddCafeSpace& reply) {
  Cafe().furniture->ReplacePieces(reply._user_cafe_furniture_list);
  Cafe().UpdateData(wire::List<wire::UserCooking>());  // matches the stoves to the new pieces
  // TakeRecords has done this already, but before the counters were replaced.
  Take(reply._user_tray_service_list);
}

void Take(const wire::ResponseCookingSet& reply) {
  Cafe().UpdateCookList(ListOf(reply._user_cooking_data));
}

void Take(const wire::ResponseCookingGet& reply) {
  Cafe().UpdateCookList(reply._user_cooking_list);
}

void Take(const wire::ResponseCookingDiscard& reply) {
  Cafe().UpdateCookList(reply._user_cooking_list);
}

void Take(const wire::ResponseCookingPromptlyComplete& reply) {
  Cafe().UpdateCookList(reply._user_cooking_list);
}

void Take(const wire::ResponseCustomerGetList& reply) {
  CafeOrderInfo& orders = *Cafe().order;
  orders.UpdateData(reply._special_customer_condition_list);
  orders.UpdateData(reply._vip_customer_condition_list);
  orders.UpdateData(reply._takeout_customer_condition_list);
  orders.UpdateData(reply._arrival_special_customer_list);
  orders.UpdateData(reply._arrival_vip_customer_list);
  orders.UpdateData(reply._arrival_takeout_customer_list);
  orders.UpdateData(reply._arrival_special_customer_order_list);
  orders.UpdateData(reply._arrival_vip_customer_order_list);
  orders.special.UpdateCloseData(reply._closed_special_customer_list);
  orders.vip.UpdateCloseData(reply._closed_vip_customer_list);
  orders.UpdateAppearCount();
}

void Take(const wire::ResponseClerkTouch& reply) {
  Player().deck->UpdateDataLockTime(reply._user_cafe_card_touch_lock_list);
}

void Take(const wire::ResponseCustomerComingVip& reply) {
  Cafe().order->vip.appear_count = reply._comeable_vip_custmer_count;
}

// --- friends ---

void Take(const wire::ResponseFootprintGetList& reply) {
  Player().friend_info->UpdateFootprints(reply);
}

void TakeSpecialHelp(const auto& reply) {
  Cafe().order->special.UpdateHelpData(HelpSpecialOrderData::FromReply(
      reply._user_arrival_special_customer_help_list, reply._other_arrival_special_customer_list,
      reply._other_arrival_special_customer_order_list, &reply._other_list));
  Cafe().order->did_calls_change();
}
void TakeVipHelp(const auto& reply) {
  Cafe().order->vip.UpdateHelpData(HelpVipOrderData::FromReply(
      reply._user_arrival_vip_customer_help_list, reply._other_arrival_vip_customer_list,
      reply._other_arrival_vip_customer_order_list, &reply._other_list));
  Cafe().order->did_calls_change();
}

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

void Take(const wire::ResponseCustomerDeliverySpecialHelp& reply) {
  const auto& customer = reply._other_arrival_special_customer;
  if (!customer) return;
  Player().visiting_cafe->UpdateCustomers(*customer, reply._other_arrival_special_customer_order_list);
  Cafe().order->special.AnswerCall(uint64_t{customer->_id});
  Cafe().order->did_calls_change();
}
void Take(const wire::ResponseCustomerDeliveryVipHelp& reply) {
  const auto& customer = reply._other_arrival_vip_customer;
  if (!customer) return;
  Player().visiting_cafe->UpdateCustomers(*customer, reply._other_arrival_vip_customer_order_list);
  Cafe().order->vip.AnswerCall(uint64_t{customer->_id});
  Cafe().order->did_calls_change();
}

// --- stories and tutorials ---

void Take(const wire::ResponseAdventureGetList& reply) {
  Player().adventure->ReplaceData(reply._user_adventure_list);
}
void Take(const wire::ResponseAdventureRead& reply) {
  Player().adventure->UpdateRead(reply._user_adventure);
}

void Take(const wire::ResponseTutorialGetList& reply) {
  Player().tutorial->ReplaceAchieved(reply._user_achieved_tutorial_list);
}
void Take(const wire::ResponseTutorialAchieve& reply) {
  Player().tutorial->AddAchieved(reply._user_achieved_tutorial_data);
}

// --- the rest ---

void Take(const wire::ResponseClerkGetCafeDeck& reply) {
  Player().deck->UpdateData(reply._user_cafe_deck_list, reply._user_cafe_deck_member_list,
                            reply._user_cafe_card_touch_lock_list);
}

void Take(const wire::ResponseClerkSetCafeDeck& reply) {
  if (!reply._user_cafe_deck_data) return;
  Player().deck->UpdateData(reply._user_cafe_deck_data, reply._user_cafe_deck_member_list);
}

// --- presents ---

void TakeBox(const auto& reply) {
  Player().present_box->UpdateData(reply._other_list);
  Player().present_box->ReplaceData(reply._user_presentbox_list);
}

void Take(const wire::ResponseRewardGetList& reply) {
  TakeBox(reply);
}
void Take(const wire::ResponseRewardReceiveAll& reply) {
  TakeBox(reply);
}
void Take(const wire::ResponseRewardReceive& reply) {
  for (const auto& present : reply._user_presentbox_list_by_received)
    Player().present_box->Delete(present->_id);
}
void Take(const wire::ResponseRewardAddPresentboxList& reply) {
  Player().present_box->AddData(reply._user_presentbox_list);
}

void Take(const wire::ResponseMissionProgressMissionList& reply) {
  const auto& pages = reply._beginner_mission_page_condition_id_list_by_complete;
  if (std::ranges::find(pages, master::GetBeginnerMissionLastPageId()) != pages.end())
    Player().user->FillNotebook();
  for (std::string& text : NoticesOf(reply)) AddNotice(std::move(text));
}

void Take(const wire::ResponseMissionClearFameMissionList& reply) {
  for (std::string& text : NoticesOf(reply)) AddNotice(std::move(text));
}

void Take(const wire::ResponseShareAdd& reply) {
  if (reply._is_added_friend_point) AddNotice("【シェア】\nフレンドポイントが、ふえました");
}

template <typename... Replies>
void TakeOneOf(const wire::AnyRecord& record) {
  const auto take = [&]<typename Reply>(std::type_identity<Reply>) {
    if (!record.Is<Reply>()) return false;
    Take(*static_cast<const Reply*>(record.get()));
    return true;
  };
  (take(std::type_identity<Replies>()) || ...);
}

}  // namespace

void ApplyReply(const BRMResponse& reply) {
  for (const wire::AnyRecord& record : reply.records) {
    TakeRecords(record);
    TakeOneOf<wire::ResponseBaseBase, wire::ResponseAccountLogin, wire::ResponseUserPolicyRead,
              wire::ResponseDownloadGetList2, wire::ResponseCafeGet, wire::ResponseCafeGetShop,
              wire::ResponseCafeLoad, wire::ResponseCafeSave, wire::ResponseCafeSync,
              wire::ResponseCafeAddCafeSpace, wire::ResponseCookingSet, wire::ResponseCookingGet,
              wire::ResponseCookingDiscard, wire::ResponseCookingPromptlyComplete,
              wire::ResponseClerkGetCafeDeck, wire::ResponseClerkSetCafeDeck, wire::ResponseRewardGetList,
              wire::ResponseRewardReceive, wire::ResponseRewardReceiveAll,
              wire::ResponseRewardAddPresentboxList, wire::ResponseMissionProgressMissionList,
              wire::ResponseMissionClearFameMissionList, wire::ResponseShareAdd,
              wire::ResponseAdventureGetList, wire::ResponseAdventureRead, wire::ResponseTutorialGetList,
              wire::ResponseTutorialAchieve, wire::ResponseCustomerGetList, wire::ResponseClerkTouch,
              wire::ResponseCustomerComingVip, wire::ResponseFootprintGetList,
              wire::ResponseCustomerGetReceivedHelpList, wire::ResponseCustomerCloseReceivedSpecialHelp,
              wire::ResponseCustomerCloseReceivedVipHelp, wire::ResponseCustomerDeliverySpecialHelp,
              wire::ResponseCustomerDeliveryVipHelp>(record);
  }
}

}  // namespace state
