#include "state/reply/reply_dispatch.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/cards/deck_info.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/common/server_time.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/game_data_food_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/missions/mission_data.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/game_data_present_box_info.h"
#include "state/player/notice_queue.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/reply/brm_response.h"
#include "state/reply/server.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master_lookups.h"
#include "wire/records.h"

namespace game {
namespace {

// A record by itself, as the list that the player's state takes; absent like the record.
template <typename Record>
wire::List<Record> ListOf(const std::shared_ptr<Record>& record) {
  return record ? wire::List<Record>{record} : wire::List<Record>();
}

GameDataInfo& Player() {
  return GameDataInfo::Inst();
}
GameDataCafeInfo& Cafe() {
  return *Player().CafeInfo;
}

void TakeFloorAndWall(const std::shared_ptr<wire::UserCafe>& cafe) {
  if (cafe) Cafe().Furniture->UpdateDataFloorAndWall(*cafe);
}

// --- one for each kind of record, whatever reply brings it ---

void Take(const wire::List<wire::User>& users) {
  for (const auto& user : users) {
    Player().User->UpdateTimeData(user.get());
    UserInfo::Status& status = Player().User->UserStatus;
    status.UserName = user->_user_name;
    status.Greeting = user->_one_word_message;
    if (std::exchange(status.CafeName, user->_cafe_name) != user->_cafe_name) status.EventChangeCafeName();
    Cafe().Furniture->UpdateData(*user);
    Player().Deck->UpdateData(*user);
    Player().StageInfo->UpdateData(*user);
    Player().Tutorial->UpdateUser(*user);
  }
}
void Take(const wire::List<wire::UserTrayService>& trays) {
  Cafe().CuisineData->UpdateData(trays);
  Cafe().TrayService->UpdateData(trays);
}
void Take(const wire::List<wire::UserItem>& items) {
  Player().Inventory->UpdateItems(items);
}
void Take(const wire::List<wire::UserFood>& foods) {
  Player().FoodInfo->MergeData(foods);
}
void Take(const wire::List<wire::UserDish>& dishes) {
  Cafe().CuisineData->UpdateData(dishes);
}
void Take(const wire::List<wire::UserGrade>& grades) {
  Cafe().CuisineData->UpdateData(grades, false);
}
void Take(const wire::List<wire::UserCard>& cards) {
  Cafe().CharaData->UpdateData(cards);
}
void Take(const wire::List<wire::UserFurniture>& owned) {
  Cafe().Furniture->UpdateData(owned, false);
}
void Take(const wire::List<wire::UserEventPoint>& points) {
  Player().EventPoint->UpdateData(points);
}
void Take(const wire::List<wire::UserAvatarCostume>& owned) {
  Player().Avatar->UpdateHasParts(owned);
}
void Take(const wire::List<wire::UserEquipAvatarCostume>& worn) {
  Player().Avatar->UpdateParts(worn);
}
void Take(const wire::List<wire::UserAssist>& helps) {
  for (const auto& help : helps) Player().User->UpdateHelpCount(help.get());
}
void Take(const wire::List<wire::UserAssistableDetail>& today) {
  for (const auto& detail : today) Player().User->UserStatus.UpdateAssistTodayList(*detail);
}
void Take(const wire::List<wire::UserFirstTutorial>& steps) {
  for (const auto& step : steps) Player().Tutorial->UpdateFirst(step);
}
void Take(const wire::List<wire::UserUptension>& times) {
  for (const auto& time : times) Cafe().UpTensionData->UpTensionLastTime = time->_effect_period_datetime;
}

// Guests and what they order: special guests, VIPs or those for takeout.
template <typename Record>
  requires requires(CafeOrderInfo& orders, const wire::List<Record>& news) { orders.UpdateData(news); }
void Take(const wire::List<Record>& news) {
  Cafe().Order->UpdateData(news);
}

// What must be compared with what was before, and what has rules of its own below.
bool IsTakenOtherwise(const wire::AnyRecord& reply) {
  return reply.Is<wire::ResponseClerkTouch>() || reply.Is<wire::ResponseRewardRewardList>() ||
         reply.Is<wire::ResponseAccountLogin>() || reply.Is<wire::ResponseCafeGet>() ||
         reply.Is<wire::ResponseCustomerGetList>();
}
// The screen counts up what a delivery has earned, and books it.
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
             wire::UserGrade, wire::UserCard, wire::UserFurniture, wire::UserEventPoint,
             wire::UserAvatarCostume, wire::UserEquipAvatarCostume, wire::UserAssist,
             wire::UserAssistableDetail, wire::UserFirstTutorial, wire::UserUptension,
             wire::UserTakeoutCustomerCondition, wire::UserArrivalTakeoutCustomer,
             wire::UserSpecialCustomerCondition, wire::UserArrivalSpecialCustomer,
             wire::UserArrivalSpecialCustomerOrder, wire::UserVipCustomerCondition,
             wire::UserArrivalVipCustomer, wire::UserArrivalVipCustomerOrder>(reply);
}

// --- what is left for single replies ---

void Take(const wire::ResponseBaseBase& reply) {
  if (reply._server_datetime != base::DateTime()) SetServerTime(reply._server_datetime);
}

void Take(const wire::ResponseAccountLogin& reply) {
  if (reply._shouid_redirect_judge_flag) return Server::SetJudgeServerURL();
  if (reply._account_data) {
    PlayerProfile::KeepAccount(reply._account_data->_id, reply._account_data->_account_token);
  }
  Player().User->UpdateData(reply._user_data.get());
  Player().User->UpdateUserPolicy(reply._user_policy_version, reply._user_policy_data.get());
  if (!reply._user_data) return;
  Player().Deck->UpdateData(*reply._user_data);
  Player().StageInfo->UpdateData(*reply._user_data);
  Player().Tutorial->UpdateUser(*reply._user_data);
}

void Take(const wire::ResponseDownloadGetList2& reply) {
  Player().ScheduleInfo->UpdateData(reply._schedule_recent_setting_list);
  Player().User->UpdateRevision(reply._resource_revision);
}

void Take(const wire::ResponseCafeGet& reply) {
  Cafe().Furniture->UpdateData(reply._user_furniture_list, true);
  Player().FoodInfo->ReplaceData(reply._user_food_list);
  Cafe().CuisineData->UpdateData(reply._user_dish_list);
  Cafe().CuisineData->UpdateData(reply._user_grade_list, true);
}

void Take(const wire::ResponseCafeGetShop& reply) {
  Cafe().Furniture->UpdateShopData(reply._shop_furniture_list);
}

void Take(const wire::ResponseCafeLoad& reply) {
  TakeFloorAndWall(reply._user_cafe_data);
  Cafe().Furniture->UpdateData(reply._user_cafe_furniture_list, true);
  Cafe().UpdateData(reply._user_cooking_list);
  Player().User->UserStatus.Buff.UpdateItemEffect(reply._user_cafe_effect_list);
}

void Take(const wire::ResponseCafeSave& reply) {
  TakeFloorAndWall(reply._user_cafe_data);
  Cafe().Furniture->UpdateData(reply._user_cafe_furniture_list, true);
  Cafe().UpdateData(reply._user_cooking_list);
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
  CafeOrderInfo& orders = *Cafe().Order;
  orders.UpdateData(reply._special_customer_condition_list);
  orders.UpdateData(reply._vip_customer_condition_list);
  orders.UpdateData(reply._takeout_customer_condition_list);
  orders.UpdateData(reply._arrival_special_customer_list);
  orders.UpdateData(reply._arrival_vip_customer_list);
  orders.UpdateData(reply._arrival_takeout_customer_list);
  orders.UpdateData(reply._arrival_special_customer_order_list);
  orders.UpdateData(reply._arrival_vip_customer_order_list);
  orders.Special.UpdateCloseData(reply._closed_special_customer_list);
  orders.Vip.UpdateCloseData(reply._closed_vip_customer_list);
  orders.UpdateAppearCount();
}

void Take(const wire::ResponseCustomerComingVip& reply) {
  Cafe().Order->Vip.AppearCount = reply._comeable_vip_custmer_count;
}

// --- friends' orders ---

void TakeSpecialHelp(const auto& reply) {
  Cafe().Order->Special.UpdateHelpData(HelpSpecialOrderData::FromReply(
      reply._user_arrival_special_customer_help_list, reply._other_arrival_special_customer_list,
      reply._other_arrival_special_customer_order_list, &reply._other_list));
}
void TakeVipHelp(const auto& reply) {
  Cafe().Order->Vip.UpdateHelpData(HelpVipOrderData::FromReply(
      reply._user_arrival_vip_customer_help_list, reply._other_arrival_vip_customer_list,
      reply._other_arrival_vip_customer_order_list, &reply._other_list));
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
  if (const auto& guest = reply._other_arrival_special_customer)
    Player().VisittingCafe->UpdateCustomers(*guest, reply._other_arrival_special_customer_order_list);
}
void Take(const wire::ResponseCustomerDeliveryVipHelp& reply) {
  if (const auto& guest = reply._other_arrival_vip_customer)
    Player().VisittingCafe->UpdateCustomers(*guest, reply._other_arrival_vip_customer_order_list);
}

// --- the rest ---

void Take(const wire::ResponseClerkGetCafeDeck& reply) {
  Player().Deck->UpdateData(reply._user_cafe_deck_list, reply._user_cafe_deck_member_list,
                            reply._user_cafe_card_touch_lock_list);
}

void Take(const wire::ResponseClerkSetCafeDeck& reply) {
  if (!reply._user_cafe_deck_data) return;
  Player().Deck->UpdateData(reply._user_cafe_deck_data, reply._user_cafe_deck_member_list);
}

void Take(const wire::ResponseRewardAddPresentboxList& reply) {
  Player().PresentBox->AddData(reply._user_presentbox_list);
}

void Take(const wire::ResponseMissionProgressMissionList& reply) {
  const auto& pages = reply._beginner_mission_page_condition_id_list_by_complete;
  if (std::ranges::find(pages, master::GetBeginnerMissionLastPageId()) != pages.end()) {
    Player().User->FinishBeginnerMission();
  }
  for (const Mission kind : {Mission::EventMissions, Mission::DailyMissions, Mission::BeginnerMissions}) {
    const auto missions = MissionData::CreateMissionData(reply, kind);
    for (std::string& text : MissionData::GetMissionCompleteString(missions)) AddNotice(std::move(text));
  }
}

void Take(const wire::ResponseMissionClearFameMissionList& reply) {
  const auto titles = MissionData::CreateFameMissionData(reply);
  for (std::string& text : MissionData::GetMissionCompleteString(titles, true)) AddNotice(std::move(text));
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

void SetAutoEvent(const BRMResponse& reply) {
  for (const wire::AnyRecord& record : reply.ArrClass) {
    TakeRecords(record);
    TakeOneOf<wire::ResponseBaseBase, wire::ResponseAccountLogin, wire::ResponseDownloadGetList2,
              wire::ResponseCafeGet, wire::ResponseCafeGetShop, wire::ResponseCafeLoad,
              wire::ResponseCafeSave, wire::ResponseCookingSet, wire::ResponseCookingGet,
              wire::ResponseCookingDiscard, wire::ResponseCookingPromptlyComplete,
              wire::ResponseClerkGetCafeDeck, wire::ResponseClerkSetCafeDeck,
              wire::ResponseRewardAddPresentboxList, wire::ResponseMissionProgressMissionList,
              wire::ResponseMissionClearFameMissionList, wire::ResponseCustomerGetList,
              wire::ResponseCustomerComingVip, wire::ResponseCustomerGetReceivedHelpList,
              wire::ResponseCustomerCloseReceivedSpecialHelp, wire::ResponseCustomerCloseReceivedVipHelp,
              wire::ResponseCustomerDeliverySpecialHelp, wire::ResponseCustomerDeliveryVipHelp>(record);
  }
}

}  // namespace game
