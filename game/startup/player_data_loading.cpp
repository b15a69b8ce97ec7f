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
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/create_dish.h"
#include "state/story/tutorial_info.h"
#include "wire/api/cooking.h"
#include "wire/api/login_bonus.h"

namespace game {
namespace {

using api::Done;
using Requests = std::vector<std::function<void(Done)>>;

// A request that gives its outcome, among those that call back.
template <api::Outcome (*request)()>
void Calls(Done done) {
  api::Then(request(), std::move(done));
}

GameDataInfo& Player() {
  return GameDataInfo::Inst();
}

// --- requests with something to do when they are answered ---

// Which friends ask for help.
api::Outcome GetHelpRequests() {
  const auto calls = co_await CustomerApi::GetReceivedHelpList(false);
  if (calls) Player().friend_info->news.UpdateCustomerHelp(*calls);
  co_return calls != nullptr;
}

void GetFriends(Done done) {
  api::Then(OtherApi::GetList(false), [done] {
    Player().cafe_info->order->CreateNormalOrderList();
    done();
  });
}

void GetStrangers(Done done) {
  api::Then(OtherApi::GetNonFriend(false), [done] {
    Player().cafe_info->order->CreateOtherOrderList();
    done();
  });
}

void GetScores(Done done) {
  PuzzleApi::GetPuzzle(false, [done](const auto& reply) {
    PuzzleStageInfo& stages = *Player().stage_info;
    if (reply) stages.UpdateUserStage(reply->_user_stage_list);
    stages.SetStageDataListFromMaster();
    done();
  });
}

void GetBeginnerMissions(Done done) {
  MissionApi::GetBeginnerMissionDisplay([done](bool is_finished, bool is_seen) {
    UserInfo& user = *Player().user;
    user.is_beginner_mission_just_finished = is_finished && !is_seen;
    user.UpdateBeginnerMission(is_finished && is_seen);
    done();
  });
}

void GetEvents(Done done) {
  EventPointApi::GetList([done] {
    Player().event_point->UpdateEventIdList();
    done();
  });
}

const Requests& WholePlayer() {
  static const Requests requests = {
      UserApi::HelpCount,
      CafeApi::Get,
      CafeApi::GetShop,
      CafeApi::Load,
      Calls<AvatarApi::Get>,
      Calls<AvatarApi::GetAvatarCostume>,
      Calls<ClerkApi::GetList>,
      Calls<ClerkApi::GetCafeDeck>,
      EventApi::PointGetList,
      [](Done done) { api::Then(RewardApi::GetList(false), done); },
      GetFriends,
      GetStrangers,
      TrayServiceApi::GetList,
      [](Done done) { api::Then(FootprintApi::GetList(false), done); },
      [](Done done) { api::Then(CustomerApi::GetList(false), done); },
      [](Done done) { api::Then(GetHelpRequests(), done); },
      ItemApi::GetList,
      GetScores,
      AdventureApi::GetList,
      GetBeginnerMissions,
      GetEvents,
  };
  return requests;
}

const Requests& SinceLastTime() {
  static const Requests requests = {
      [](Done done) { CafeApi::Sync(false, done); },
      GetStrangers,
      [](Done done) { api::Then(FootprintApi::GetList(false), done); },
      [](Done done) { api::Then(CustomerApi::GetList(false), done); },
      [](Done done) { api::Then(GetHelpRequests(), done); },
      [](Done done) { EventPointApi::GetList(done); },  // for what guests have eaten
  };
  return requests;
}

// What the player has from the server after so many of the first steps.
Requests FirstSteps() {
  const TutorialInfo& tutorial = *Player().tutorial;
  if (tutorial.IsDoneGacha())
    return {Calls<ClerkApi::GetCafeDeck>, Calls<ClerkApi::GetList>, Calls<AvatarApi::GetAvatarCostume>,
            Calls<AvatarApi::Get>};
  if (tutorial.IsDoneAvatar()) return {Calls<AvatarApi::Get>};
  return {};
}

// The rest is the same for everybody.
void MakeFirstCafe() {
  constexpr int64_t kCoins = 3000;
  const TutorialInfo& tutorial = *Player().tutorial;
  FurnitureInfo& furniture = *Player().cafe_info->furniture;
  furniture.TutorialUpdateDataFloorAndWall();
  furniture.TutorialUpdateData(tutorial.IsWithChair());
  furniture.TutorialUpdateDeploy(tutorial.IsWithChair());
  furniture.TutorialUpdateDataShop();
  wire::List<wire::UserCooking> nothing;
  nothing.clear();
  Player().cafe_info->UpdateData(nothing);
  Player().avatar->TutorialUpdateParts();
  Player().avatar->TutorialUpdateHasParts();
  Player().food_info->TutorialUpdateData();
  Player().cafe_info->dishes->TutorialUpdateData();
  UserInfo::Status& status = Player().user->user_status;
  status.TutorialUpdateCoin(kCoins);
  status.TutorialUpdateExpTable();
  status.AddExp(tutorial.IsNotDoneCreateDish() ? 0 : CreateDish::kExp);
}

// --- sending them ---

void Begin(const ProgressOfLoading& progress, size_t requests) {
  progress->Reset();
  progress->AddNeedDownloadNum(static_cast<int>(requests));
}

// Calls back after the last one; at once if there are none.
void Send(const Requests& requests, const ProgressOfLoading& progress, Done did_end) {
  if (requests.empty()) return did_end();
  for (const auto& request : requests) {
    const bool is_last = &request == &requests.back();
    request([progress, did_end = is_last ? did_end : Done()] {
      progress->AddDownloadEndNum(1);
      api::Tell(did_end);
    });
  }
}

}  // namespace

void RequestAllPlayerData(
    ProgressOfLoading progress,
    std::function<void(const std::shared_ptr<wire::ResponseLoginBonusGetList>&)> did_end) {
  TutorialApi::GetList(false, [=] {
    if (Player().tutorial->AreFirstStepsLeft()) {
      const Requests requests = FirstSteps();
      Begin(progress, requests.size() + 1);
      progress->AddDownloadEndNum(1);  // the one just answered
      MakeFirstCafe();
      return Send(requests, progress, [did_end] { did_end(nullptr); });
    }
    Begin(progress, WholePlayer().size() + 2);
    progress->AddDownloadEndNum(1);
    Send(WholePlayer(), progress, {});
    LoginBonusApi::GetList([=](const auto& reply) {
      progress->AddDownloadEndNum(1);
      did_end(reply && !reply->_user_login_bonus_list.empty() ? reply : nullptr);
    });
  });
}

void RequestUpdatePlayerData(ProgressOfLoading progress, std::function<void()> did_end) {
  Begin(progress, SinceLastTime().size());
  Player().event_point->UpdateEventIdList();
  Send(SinceLastTime(), progress, std::move(did_end));
}

}  // namespace game
