#include "game/startup/player_data_loading.h"

#include "game/api/adventure_api.h"
#include "game/api/avatar_api.h"
#include "game/api/cafe_api.h"
#include "game/api/clerk_api.h"
#include "game/api/customer_api.h"
#include "game/api/event_api.h"
#include "game/api/footprint_api.h"
#include "game/api/item_api.h"
#include "game/api/login_bonus_api.h"
#include "game/api/mission_api.h"
#include "game/api/other_api.h"
#include "game/api/puzzle_api.h"
#include "game/api/reward_api.h"
#include "game/api/tray_service_api.h"
#include "game/api/tutorial_api.h"
#include "game/api/user_api.h"
#include "game/startup/downloading_progress_data.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/food_info.h"
#include "state/friends/friend_info.h"
#include "state/missions/event_point_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/push_registration.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_steps.h"
#include "wire/api/cooking.h"
#include "wire/api/login_bonus.h"

namespace game {
namespace {

using api::Outcome;
using Requests = std::vector<Outcome (*)()>;

state::GameDataInfo& Player() {
  return state::GameDataInfo::Inst();
}

// --- requests with something to do when they are answered ---

// The friends who ask for help.
Outcome GetHelpRequests() {
  const auto calls = co_await CustomerApi::GetReceivedHelpList(Cup::Hidden);
  if (calls) Player().friend_info->news.UpdateCustomerHelp(*calls);
  co_return calls != nullptr;
}

Outcome GetFriends() {
  const bool is_ok = co_await OtherApi::GetList(Cup::Hidden);
  Player().cafe_info->order->CreateNormalOrderList();
  co_return is_ok;
}

Outcome GetStrangers() {
  const bool is_ok = co_await OtherApi::GetNonFriend(Cup::Hidden);
  Player().cafe_info->order->CreateOtherOrderList();
  co_return is_ok;
}

Outcome GetScores() {
  const bool is_ok = co_await PuzzleApi::GetPuzzle(Cup::Hidden);
  Player().stage_info->SetStageDataListFromMaster();
  co_return is_ok;
}

// The missions tell the state of the notebook.
Outcome GetMissions() {
  co_return (co_await MissionApi::GetMissionList(Cup::Hidden)) != nullptr;
}

// Also reports the points to the service for push messages.
Outcome GetPoints() {
  const bool is_ok = co_await EventApi::GetPoints();
  const auto event = Player().event_point->GetInSessionData();
  if (is_ok && event) state::PushRegistration::SendEvent("EventPoint", event->event_point);
  co_return is_ok;
}

Outcome GetEvents() {
  const bool is_ok = co_await EventApi::GetPoints();
  Player().event_point->FindRunningEvents();
  co_return is_ok;
}

Outcome GetFootprints() {
  co_return (co_await FootprintApi::GetList(Cup::Hidden)).has_value();
}

const Requests kWholePlayer = {
    UserApi::HelpCount,
    CafeApi::Get,
    CafeApi::GetShop,
    CafeApi::Load,
    [] { return AvatarApi::Get(); },
    [] { return AvatarApi::GetAvatarCostume(); },
    ClerkApi::GetList,
    ClerkApi::GetCafeDeck,
    GetPoints,
    [] { return RewardApi::GetList(Cup::Hidden); },
    GetFriends,
    GetStrangers,
    TrayServiceApi::GetList,
    GetFootprints,
    [] { return CustomerApi::GetList(Cup::Hidden); },
    GetHelpRequests,
    ItemApi::GetList,
    GetScores,
    [] { return AdventureApi::GetList(); },
    GetMissions,
    GetEvents,
};

const Requests kSinceLastTime = {
    [] { return CafeApi::Sync(Cup::Hidden); },
    GetStrangers,
    GetFootprints,
    [] { return CustomerApi::GetList(Cup::Hidden); },
    GetHelpRequests,
    EventApi::GetPoints,  // for the dishes that customers have eaten
};

// The requests for what the server already knows in the first tutorial.
Requests FirstSteps() {
  const auto look = [] { return AvatarApi::Get(); };
  const state::TutorialInfo& tutorial = *Player().tutorial;
  if (tutorial.HasDone(state::FirstTutorialStep::Gacha)) {
    return {ClerkApi::GetCafeDeck, ClerkApi::GetList, [] { return AvatarApi::GetAvatarCostume(); }, look};
  }
  if (tutorial.HasDone(state::FirstTutorialStep::CreateUserAvator)) return {look};
  return {};
}

// Creates the rest, which is the same for all players.
void MakeFirstCafe() {
  constexpr int64_t kCoins = 3000;
  const state::TutorialInfo& tutorial = *Player().tutorial;
  state::FurnitureInfo& furniture = *Player().cafe_info->furniture;
  furniture.TutorialUpdateDataFloorAndWall();
  const bool has_chair = tutorial.HasDone(state::FirstTutorialStep::ChangeCafeLayout);
  furniture.TutorialUpdateData(has_chair);
  furniture.TutorialUpdateDeploy(has_chair);
  furniture.TutorialUpdateDataShop();
  wire::List<wire::UserCooking> nothing;
  nothing.clear();
  Player().cafe_info->UpdateData(nothing);
  Player().avatar->TutorialUpdateParts();
  Player().avatar->TutorialUpdateHasParts();
  Player().food_info->TutorialUpdateData();
  Player().cafe_info->dishes->TutorialUpdateData();
  state::UserInfo::Status& status = Player().user->user_status;
  status.TutorialUpdateCoin(kCoins);
  status.TutorialUpdateExpTable();
  status.AddExp(tutorial.HasDone(state::FirstTutorialStep::CreateDish) ? state::CreateDishStep::kExp : 0);
}

// --- sending them ---

// `others`: the number of requests that are sent in addition to these.
void Begin(const ProgressOfLoading& progress, const Requests& requests, int others = 0) {
  progress->Reset();
  progress->AddNeeded(static_cast<int>(requests.size()) + others);
}

Outcome Send(Requests requests, ProgressOfLoading progress) {
  for (const auto request : requests) {
    co_await request();
    progress->AddDone(1);
  }
  co_return true;
}

}  // namespace

api::OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> RequestAllPlayerData(
    ProgressOfLoading progress) {
  co_await TutorialApi::GetList(Cup::Hidden);
  if (Player().tutorial->AreFirstStepsLeft()) {
    const Requests requests = FirstSteps();
    Begin(progress, requests, 1);
    progress->AddDone(1);  // the one just answered
    MakeFirstCafe();
    co_await Send(requests, progress);
    co_return nullptr;
  }
  Begin(progress, kWholePlayer, 2);
  progress->AddDone(1);
  co_await Send(kWholePlayer, progress);
  const auto bonuses = co_await LoginBonusApi::GetList();
  progress->AddDone(1);
  co_return bonuses && !bonuses->_user_login_bonus_list.empty() ? bonuses : nullptr;
}

Outcome RequestUpdatePlayerData(ProgressOfLoading progress) {
  Begin(progress, kSinceLastTime);
  Player().event_point->FindRunningEvents();
  return Send(kSinceLastTime, progress);
}

}  // namespace game
