/*
 * Fills the player's state by sending requests strictly one after another and counting each answer
 * in a shared progress object. The tutorial's answer comes first and picks the path: a full list
 * of requests, or a short one on top of a café made locally. Returning players get a shorter list
 * of what may have changed. Small wrappers around some requests do the local work that follows an
 * answer, so the order of a list is also the order in which the state is built up.
 */
#include "game/startup/player_data_loading.h"

#include <cstdint>
#include <vector>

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
#include "game/startup/loading_progress.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/food_stock.h"
#include "state/friends/friends.h"
#include "state/missions/events.h"
#include "state/orders/cafe_orders.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/player/push_registration.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorial_steps.h"
#include "wire/api/login_bonus.h"

namespace game {
namespace {

using api::Outcome;
using Requests = std::vector<Outcome (*)()>;

// --- requests with something to do when they are answered ---

// The friends who ask for help.
Outcome GetHelpRequests() {
  const auto calls = co_await CustomerApi::GetReceivedHelpList(Cup::Hidden);
  // A null answer leaves the news as it was and makes the outcome false; the loading still goes
  // on.
  if (calls) state::ThePlayer().friends->news.UpdateCustomerHelp(*calls);
  co_return calls != nullptr;
}

Outcome GetFriends() {
  const bool is_ok = co_await OtherApi::GetList(Cup::Hidden);
  // Runs after the answer, even a failed one, so the orders are then prepared from the friends
  // already known.
  state::ThePlayer().cafe->orders->PrepareNormalOrders();
  co_return is_ok;
}

Outcome GetStrangers() {
  const bool is_ok = co_await OtherApi::GetNonFriend(Cup::Hidden);
  // As with the friends, a failed request does not stop this step. This wrapper is in both lists,
  // so these orders are prepared again on a return to the café.
  state::ThePlayer().cafe->orders->PrepareOtherOrders();
  co_return is_ok;
}

Outcome GetScores() {
  const bool is_ok = co_await PuzzleApi::GetPuzzle(Cup::Hidden);
  // The stages are loaded once the scores have been asked for, whether or not that worked.
  state::ThePlayer().stages->Load();
  co_return is_ok;
}

// The missions tell the state of the notebook.
Outcome GetMissions() {
  co_return (co_await MissionApi::GetMissionList(Cup::Hidden)) != nullptr;
}

// Also reports the points to the service for push messages.
Outcome GetPoints() {
  const bool is_ok = co_await EventApi::GetPoints();
  const auto event = state::ThePlayer().events->Running();
  // Both tests are needed: without an answer the points may be old, and without a running event
  // there is nothing to read them from.
  if (is_ok && event) state::PushRegistration::SendEvent("EventPoint", event->event_point);
  co_return is_ok;
}

// Sends the same request as GetPoints, but follows it with a search for running events, even if
// the request fails.
Outcome GetEvents() {
  const bool is_ok = co_await EventApi::GetPoints();
  state::ThePlayer().events->FindRunningEvents();
  co_return is_ok;
}

Outcome GetFootprints() {
  co_return (co_await FootprintApi::GetList(Cup::Hidden)).has_value();
}

// Sent from top to bottom, and each entry counts as one step of progress. The list holds plain
// function pointers, so a lambda here must not capture anything; the lambdas only supply arguments
// or drop a different signature.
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
    [] { return TrayServiceApi::GetList(Cup::Hidden); },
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
  // Without a capture, so that it converts to the function pointer that the list holds.
  const auto look = [] { return AvatarApi::Get(); };
  const state::TutorialProgress& tutorial = *state::ThePlayer().tutorial;
  // Tested before the avatar step because its list already contains the avatar request; the other
  // way round, a player who has done both would get only that one.
  if (tutorial.HasDone(state::FirstTutorialStep::Gacha)) {
    return {ClerkApi::GetCafeDeck, ClerkApi::GetList, [] { return AvatarApi::GetAvatarCostume(); }, look};
  }
  if (tutorial.HasDone(state::FirstTutorialStep::CreateUserAvatar)) return {look};
  return {};
}

// Creates the rest, which is the same for all players.
void MakeFirstCafe() {
  constexpr int64_t kCoins = 3000;
  const state::TutorialProgress& tutorial = *state::ThePlayer().tutorial;
  state::Furnishings& furniture = *state::ThePlayer().cafe->furniture;
  furniture.TutorialUpdateFloorAndWall();
  // Both furniture calls below get the same flag, so that the furniture owned and the furniture
  // placed agree about the chair.
  const bool has_chair = tutorial.HasDone(state::FirstTutorialStep::ChangeCafeLayout);
  furniture.TutorialUpdate(has_chair);
  furniture.TutorialUpdateDeploy(has_chair);
  furniture.TutorialUpdateShop();
  state::ThePlayer().cafe->UpdateStoves();
  state::ThePlayer().avatar->TutorialUpdateParts();
  state::ThePlayer().avatar->TutorialUpdateHasParts();
  state::ThePlayer().foods->TutorialUpdate();
  state::ThePlayer().cafe->dishes->TutorialUpdate();
  state::User::Status& status = state::ThePlayer().user->status;
  status.TutorialUpdateCoin(kCoins);
  status.TutorialUpdateExpTable();
  // Before the dish step is done this adds 0, so the player starts without that step's experience.
  status.AddExp(tutorial.HasDone(state::FirstTutorialStep::CreateDish) ? state::CreateDishStep::kExp : 0);
}

// --- sending them ---

// `others`: the number of requests that are sent in addition to these.
void Begin(const ProgressOfLoading& progress, const Requests& requests, int others = 0) {
  progress->Reset();
  // For the whole player this is 21 requests and 2 others, so 23 steps; the bar is full only if
  // AddDone is called for the others too.
  progress->AddNeeded(static_cast<int>(requests.size()) + others);
}

// Takes copies on purpose: a coroutine keeps its parameters by value, while a reference could
// outlive the caller's list, as RequestUpdatePlayerData returns without waiting.
Outcome Send(Requests requests, ProgressOfLoading progress) {
  for (const auto request : requests) {
    // The result is dropped, so a failed request counts as done and the next one is still sent.
    // The outcome of the whole is therefore true.
    co_await request();
    progress->AddDone(1);
  }
  co_return true;
}

}  // namespace

api::OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> RequestAllPlayerData(
    ProgressOfLoading progress) {
  // Has to be answered before Begin, because the tutorial's state decides how many requests there
  // will be. It is counted afterwards, as the one step already done.
  co_await TutorialApi::GetList(Cup::Hidden);
  if (state::ThePlayer().tutorial->AreFirstStepsLeft()) {
    const Requests requests = FirstSteps();
    Begin(progress, requests, 1);
    progress->AddDone(1);  // the one just answered
    // Made before the requests go out, so that what their answers write comes after these starting
    // values and is not replaced by them.
    MakeFirstCafe();
    co_await Send(requests, progress);
    co_return nullptr;
  }
  // The 2 others are the tutorial request above and the login bonuses below.
  Begin(progress, kWholePlayer, 2);
  progress->AddDone(1);
  co_await Send(kWholePlayer, progress);
  state::ThePlayer().cafe->orders->SeeCalls();  // only what comes from now on is new
  const auto bonuses = co_await LoginBonusApi::GetList();
  progress->AddDone(1);
  // A failed request and an empty list both end as null, so the caller needs only one test.
  co_return bonuses && !bonuses->_user_login_bonus_list.empty() ? bonuses : nullptr;
}

// Not a coroutine itself: the progress is reset and the running events are found during the call,
// before Send is even created.
Outcome RequestUpdatePlayerData(ProgressOfLoading progress) {
  Begin(progress, kSinceLastTime);
  state::ThePlayer().events->FindRunningEvents();
  return Send(kSinceLastTime, progress);
}

}  // namespace game
