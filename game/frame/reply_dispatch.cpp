/*
 * Spreads the records of a server's reply over the player's state. SetAutoEvent walks through the
 * records in their order, TakeOneOf finds the type of each, and the Take overload for that type
 * passes its parts to the objects that keep them. Parts can be absent: single records become empty
 * lists through ListOf, references are guarded by a check, and some updates get a plain pointer
 * that may be null. A new kind of reply needs both a Take and an entry in the list in
 * SetAutoEvent.
 */
#include "game/frame/reply_dispatch.h"

#include <fmt/format.h>

#include <algorithm>

#include "game/cafe/cafe_tray_service.h"
#include "game/cafe/furniture_info.h"
#include "game/cafe/up_tension_data.h"
#include "game/cards/deck_info.h"
#include "game/data/game_data_cafe_character_info.h"
#include "game/data/game_data_cafe_cuisine_data_info.h"
#include "game/data/game_data_cafe_info.h"
#include "game/data/game_data_food_info.h"
#include "game/data/game_data_info.h"
#include "game/data/game_data_inventory_info.h"
#include "game/data/game_data_present_box_info.h"
#include "game/data/game_data_puzzle_stage_info.h"
#include "game/data/master_lookups.h"
#include "game/data/player_profile.h"
#include "game/data/user_info.h"
#include "game/frame/brm_response.h"
#include "game/frame/notice_queue.h"
#include "game/frame/server.h"
#include "game/frame/server_time.h"
#include "game/meta/event_point_info.h"
#include "game/meta/mission_data.h"
#include "game/story/tutorial_info.h"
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

// UpdateDataFloorAndWall takes a reference, so an absent record has to stop here; floor and wall
// then stay as they are.
void TakeFloorAndWall(const std::shared_ptr<wire::UserCafe>& cafe) {
  if (cafe) Cafe().Furniture->UpdateDataFloorAndWall(*cafe);
}
void TakeCafeSize(const std::shared_ptr<wire::User>& user) {
  if (user) Cafe().Furniture->UpdateData(*user);
}
// The same user record feeds both the decks and the puzzle stages, so replies that carry it for
// the decks should come through here to keep the two in step.
void TakeDecks(const std::shared_ptr<wire::User>& user) {
  if (!user) return;
  Player().Deck->UpdateData(*user);
  Player().StageInfo->UpdateData(*user);
}
// Dishes and tray service both work from the list of trays. Updating them together keeps one from
// showing trays that the other doesn't know yet.
void TakeTrays(const wire::List<wire::UserTrayService>& trays) {
  Cafe().CuisineData->UpdateData(trays);
  Cafe().TrayService->UpdateData(trays);
}

// --- one for each reply ---

void Take(const wire::ResponseBaseBase& reply) {
  // A default DateTime means that the reply brought no time; taking it would set the game's clock
  // to that default.
  if (reply._server_datetime != base::DateTime()) SetServerTime(reply._server_datetime);
}

void Take(const wire::ResponseAccountLogin& reply) {
  // A redirect ends the login here: neither the account nor the user in this reply is taken over.
  if (reply._shouid_redirect_judge_flag) return Server::SetJudgeServerURL();
  // The id and token are saved at once, but only if the reply has them, so a login without account
  // data keeps the stored ones.
  if (reply._account_data) {
    PlayerProfile::AccountID = fmt::to_string(reply._account_data->_id);
    PlayerProfile::AccountToken = reply._account_data->_account_token;
    PlayerProfile::Save();
  }
  // Gets a plain pointer, null if the reply has no user, whereas the tutorial below needs a
  // reference and so a check.
  Player().User->UpdateData(reply._user_data.get());
  Player().User->UpdateUserPolicy(reply._user_policy_version, reply._user_policy_data.get());
  TakeDecks(reply._user_data);
  if (reply._user_data) Player().Tutorial->UpdateUser(*reply._user_data);
}

void Take(const wire::ResponseDownloadGetList2& reply) {
  Player().ScheduleInfo->UpdateData(reply._schedule_recent_setting_list);
  Player().User->UpdateRevision(reply._resource_revision);
}

// The food goes to ReplaceData here, while the replies to saving and to cooking use MergeData. The
// flag is true for both furniture and grades; replies with a single grade pass false.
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
  // Without this record the earlier time stays.
  if (reply._user_uptension_data) {
    Cafe().UpTensionData->UpTensionLastTime = reply._user_uptension_data->_effect_period_datetime;
  }
}

// Saving the café answers with nearly everything it can touch. The furniture comes in two lists:
// the one placed in the café goes in with true, then the player's own with false. Dishes go in
// before the trays, which update CuisineData as well.
void Take(const wire::ResponseCafeSave& reply) {
  Player().User->UpdateTimeData(reply._user_data.get());
  TakeFloorAndWall(reply._user_cafe_data);
  Cafe().Furniture->UpdateData(reply._user_cafe_furniture_list, true);
  Cafe().Furniture->UpdateData(reply._user_furniture_list, false);
  Player().FoodInfo->MergeData(reply._user_food_list);
  Cafe().UpdateData(reply._user_cooking_list);
  Cafe().CuisineData->UpdateData(reply._user_dish_list);
  TakeTrays(reply._user_tray_service_list);
}

void Take(const wire::ResponseTrayServiceGetList& reply) {
  TakeTrays(reply._user_tray_service_list);
  TakeCafeSize(reply._user_data);
  Player().User->UpdateTimeData(reply._user_data.get());
}

// CuisineData is updated three times, by dishes, trays and the grade, each through a different
// list. The grade is a single record, so it is wrapped and passed with false.
void Take(const wire::ResponseTrayServiceSetFromCooking& reply) {
  Cafe().CuisineData->UpdateData(reply._user_dish_list);
  TakeTrays(reply._user_tray_service_list);
  Cafe().CuisineData->UpdateData(ListOf(reply._user_grade_data), false);
  Player().User->UpdateTimeData(reply._user_data.get());
}

// Only one dish comes back, so it goes in as a list of one, or an empty list if it is absent.
void Take(const wire::ResponseTrayServiceSetFromStock& reply) {
  Cafe().CuisineData->UpdateData(ListOf(reply._user_dish_data));
  TakeTrays(reply._user_tray_service_list);
  Player().User->UpdateTimeData(reply._user_data.get());
}

void Take(const wire::ResponseTrayServiceDiscard& reply) {
  TakeTrays(reply._user_tray_service_list);
  Player().User->UpdateTimeData(reply._user_data.get());
}

// A single cooking record goes through UpdateCookList, as the full lists of the other cooking
// replies do; loading and saving the café use Cafe().UpdateData instead.
void Take(const wire::ResponseCookingSet& reply) {
  Cafe().UpdateCookList(ListOf(reply._user_cooking_data));
  Player().FoodInfo->MergeData(reply._user_food_list);
  Cafe().CuisineData->UpdateData(reply._user_dish_list);
}

void Take(const wire::ResponseCookingGet& reply) {
  Cafe().UpdateCookList(reply._user_cooking_list);
  Cafe().CuisineData->UpdateData(ListOf(reply._user_dish_data));
  Cafe().CuisineData->UpdateData(ListOf(reply._user_grade_data), false);
}

void Take(const wire::ResponseCookingDiscard& reply) {
  Cafe().UpdateCookList(reply._user_cooking_list);
  Cafe().CuisineData->UpdateData(ListOf(reply._user_grade_data), false);
}

void Take(const wire::ResponseCookingStockDiscard& reply) {
  Cafe().CuisineData->UpdateData(ListOf(reply._user_dish_data));
}

// Finishing at once can change the cooking, the user and the items, so all three are taken from
// the same reply.
void Take(const wire::ResponseCookingPromptlyComplete& reply) {
  Cafe().UpdateCookList(reply._user_cooking_list);
  Player().User->UpdateTimeData(reply._user_data.get());
  Player().Inventory->UpdateItems(reply._user_item_list);
}

void Take(const wire::ResponseClerkGetList& reply) {
  Cafe().CharaData->UpdateData(reply._user_card_list);
}

void Take(const wire::ResponseClerkSetFavorite& reply) {
  Cafe().CharaData->UpdateData(ListOf(reply._user_card_data));
}

void Take(const wire::ResponseClerkAlreadyRead& reply) {
  Cafe().CharaData->UpdateData(ListOf(reply._user_card_data));
}

void Take(const wire::ResponseClerkGetCafeDeck& reply) {
  Player().Deck->UpdateData(reply._user_cafe_deck_list, reply._user_cafe_deck_member_list,
                            reply._user_cafe_card_touch_lock_list);
}

void Take(const wire::ResponseClerkSetCafeDeck& reply) {
  // Without the deck itself, its members are dropped too.
  if (!reply._user_cafe_deck_data) return;
  Player().Deck->UpdateData(reply._user_cafe_deck_data, reply._user_cafe_deck_member_list);
}

void Take(const wire::ResponseClerkSetMainDeck& reply) {
  // Only the decks are updated here; unlike TakeDecks, this leaves the puzzle stages alone.
  if (reply._user_data) Player().Deck->UpdateData(*reply._user_data);
}

void Take(const wire::ResponseShareAdd& reply) {
  Player().User->UpdateTimeData(reply._user_data.get());
  TakeCafeSize(reply._user_data);
}

void Take(const wire::ResponseItemGetList& reply) {
  Player().Inventory->UpdateItems(reply._user_item_list);
}

void Take(const wire::ResponsePurchasePurchaseAndroid& reply) {
  Player().User->UpdateTimeData(reply._user_data.get());
}

void Take(const wire::ResponseRewardAddPresentboxList& reply) {
  Player().PresentBox->AddData(reply._user_presentbox_list);
}

void Take(const wire::ResponsePuzzleSetPuzzleCard& reply) {
  TakeDecks(reply._user_data);
}

void Take(const wire::ResponseMissionProgressMissionList& reply) {
  const auto& pages = reply._beginner_mission_page_condition_id_list_by_complete;
  // The reply lists the beginner pages that are now complete. If the last page is among them, the
  // flag is set; it isn't cleared here, so whoever reads it has to do that.
  if (std::ranges::find(pages, master::GetBeginnerMissionLastPageId()) != pages.end()) {
    Player().User->IsBeginnerMissionJustFinished = true;
  }
  // The order of the kinds is the order in which the notices are added: events, daily missions,
  // then beginner missions.
  for (const Mission kind : {Mission::EventMissions, Mission::DailyMissions, Mission::BeginnerMissions}) {
    const auto missions = MissionData::CreateMissionData(reply, kind);
    for (std::string& text : MissionData::GetMissionCompleteString(missions)) AddNotice(std::move(text));
  }
}

void Take(const wire::ResponseMissionClearFameMissionList& reply) {
  const auto titles = MissionData::CreateFameMissionData(reply);
  // The same function makes the texts for titles; the extra true tells it apart from the missions
  // above.
  for (std::string& text : MissionData::GetMissionCompleteString(titles, true)) AddNotice(std::move(text));
}

// Tries the types in the order given and stops at the first that fits, as || skips the rest. The
// cast gives Take the static type, which selects the overload. A record that fits none of them is
// ignored without a message.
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

// Records are taken one after the other, so if two of them update the same state, the later one
// has the last word. A Take whose type isn't listed here is never reached from this function.
void SetAutoEvent(const BRMResponse& reply) {
  for (const wire::AnyRecord& record : reply.ArrClass) {
    TakeOneOf<wire::ResponseBaseBase, wire::ResponseAccountLogin, wire::ResponseDownloadGetList2,
              wire::ResponseCafeGet, wire::ResponseCafeGetShop, wire::ResponseCafeLoad,
              wire::ResponseCafeSave, wire::ResponseTrayServiceGetList,
              wire::ResponseTrayServiceSetFromCooking, wire::ResponseTrayServiceSetFromStock,
              wire::ResponseTrayServiceDiscard, wire::ResponseCookingSet, wire::ResponseCookingGet,
              wire::ResponseCookingDiscard, wire::ResponseCookingStockDiscard,
              wire::ResponseCookingPromptlyComplete, wire::ResponseClerkGetList,
              wire::ResponseClerkSetFavorite, wire::ResponseClerkAlreadyRead, wire::ResponseClerkGetCafeDeck,
              wire::ResponseClerkSetCafeDeck, wire::ResponseClerkSetMainDeck, wire::ResponseShareAdd,
              wire::ResponseItemGetList, wire::ResponsePurchasePurchaseAndroid,
              wire::ResponseRewardAddPresentboxList, wire::ResponsePuzzleSetPuzzleCard,
              wire::ResponseMissionProgressMissionList, wire::ResponseMissionClearFameMissionList>(record);
  }
}

}  // namespace game
