// Runs the game without screens, with its own server: logs in, loads everything, runs a café, and transfers
// it to another player.

#include <gmock/gmock.h>

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>

#include "engine/object/clock.h"
#include "engine/phone/notifications.h"
#include "game/api/account_api.h"
#include "game/api/adventure_api.h"
#include "game/api/avatar_api.h"
#include "game/api/cafe_api.h"
#include "game/api/clerk_api.h"
#include "game/api/cooking_api.h"
#include "game/api/customer_api.h"
#include "game/api/download_api.h"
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
#include "game/frame/life_cycle.h"
#include "game/frame/scene_change.h"
#include "game/frame/the_game.h"
#include "game/net/master_data_loader.h"
#include "server/early.h"
#include "server/server.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cards/cafe_cards.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/stove.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/reply/server.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master.h"
#include "tests/game/frames.h"
#include "tests/game/stand_in_layout.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::IsEmpty;
using testing::Not;

// Starts the game as a new player on a device without saved data, next to a server in the same
// process. Game and server share the time in now_, which moves when a test calls Pass().
class BootTest : public testing::Test {
 protected:
  BootTest() {
    TheClock().StepBy(0);
    TheClock().SetWallClock({now_});
    state::Server::SetLocalUrl(server.Url());
    // Tables, login and player outlive a single test, so they are emptied before the game is
    // created. Otherwise a test could log in to the account of the one before it.
    MasterDataLoader::RemoveMasterData();
    state::SavedLogin::ClearAll();
    state::ThePlayer().Reset();
    TheGame::Create();
    // Messages count as read at once, so no call has to wait for a player to close a window.
    TheServerLine().surroundings.tell = [](std::string) -> Outcome { co_return true; };
  }
  // Runs before the members are destroyed, so the world ends while the server is still there.
  ~BootTest() override { TheWorld().EndAll(); }

  // Calls an API function and runs frames until it has finished.
  template <typename Method, typename... Args>
  void Run(Method method, Args... args) {
    // The arguments are copies that live until Run() returns, so they stay valid while the call is
    // in progress. A call that takes more than 600 frames fails, but ASSERT leaves just this
    // function and the test goes on with its next line.
    const auto outcome = method(args...);
    for (int frame = 0; !outcome.IsThere() && frame < 600; ++frame) Frames(1);
    ASSERT_TRUE(outcome.IsThere());
  }

  // Follows the order of a real start: the account first, then the list of tables, then the tables
  // themselves. The revision is saved last, when the tables it belongs to have been loaded.
  void LogIn() {
    state::SavedLogin::Load("");
    // Without a saved account the text is empty, which std::stoull would reject with an exception.
    // The id 0 is sent instead, and the login then creates a new player.
    const uint64_t id =
        state::SavedLogin::account_id.empty() ? 0 : std::stoull(state::SavedLogin::account_id);
    Run(AccountApi::Login, state::SavedLogin::account_token, id);
    Run(DownloadApi::GetList);
    Run([] { return TheMasterDataLoader().BootLoad(); });
    state::SavedLogin::SaveRevision();
  }

  // Expects LogIn() before it. The calls run one after the other, each finished before the next
  // starts, and afterwards the tests can look at the player's café, avatar, cards and dishes.
  void LoadPlayer() {
    Run(TutorialApi::GetList, Cup::Hidden);
    Run(UserApi::HelpCount);
    Run(CafeApi::Get);
    Run(CafeApi::GetShop);
    Run(CafeApi::Load);
    Run(AvatarApi::Get);
    Run(AvatarApi::GetAvatarCostume);
    Run(ClerkApi::GetList);
    Run(ClerkApi::GetCafeDeck);
    Run(EventApi::GetPoints);
    Run(RewardApi::GetList, Cup::Hidden);
    Run(OtherApi::GetList, Cup::Hidden);
    Run(OtherApi::GetNonFriend, Cup::Hidden);
    Run(TrayServiceApi::GetList, Cup::Hidden);
    Run(FootprintApi::GetList, Cup::Hidden);
    Run(CustomerApi::GetList, Cup::Hidden);
    Run(CustomerApi::GetReceivedHelpList, Cup::Hidden);
    Run(ItemApi::GetList);
    Run(PuzzleApi::GetPuzzle, Cup::Hidden);
    Run(AdventureApi::GetList);
    Run(MissionApi::GetMissionList, Cup::Hidden);
    Run(LoginBonusApi::GetList);
  }

  // A dish for which the player has the foods.
  static wire::Id<wire::Dish> FindDish() {
    for (const wire::Dish& row : state::master::Table<wire::Dish>()) {
      const state::Recipe dish(row._id, 0);
      const bool is_open = dish.creation_level <= state::ThePlayer().user->status.cafe_level;
      if (is_open && state::ThePlayer().foods->HasFoods(dish.required_foods)) return row._id;
    }
    return 0;
  }
  // Returns the player's own piece, not a copy, so changing it would change the café directly. The
  // result is null if the café has no piece of this category.
  static std::shared_ptr<state::FurniturePiece> FindPiece(state::FurnitureCategory category) {
    for (const auto& item : state::ThePlayer().cafe->furniture->pieces) {
      if (item->category == category) return item;
    }
    return nullptr;
  }

  // Lets time pass for the game and the server.
  void Pass(base::Duration time) {
    now_ += time.ticks;
    TheClock().SetWallClock({now_});
  }

  // Declared before the server, whose clock function reads it. It is atomic so that the server can
  // read it from another thread while a test changes it. The fixed starting time makes runs
  // repeatable.
  std::atomic<int64_t> now_ = base::DateTime::FromUnix(1'460'000'000).ticks;
  server::Server server{{.adjust = server::StartEarly, .now = [this] { return base::DateTime{now_}; }}};
};

TEST_F(BootTest, ACafeRunsAndAnotherPlayerLogsIn) {
  LogIn();
  LoadPlayer();
  // A reference to the one player object, which holds the second player's data after the next
  // login. The ids to compare with are therefore copied now.
  const state::Player& player = state::ThePlayer();
  const auto first_player = player.user->user_id;
  const std::string first_account = state::SavedLogin::account_id;
  wire::Id<wire::UserCooking> first_cooking;
  {
    state::Cafe& cafe = *player.cafe;
    EXPECT_THAT(player.avatar->parts, Not(IsEmpty()));
    EXPECT_THAT(cafe.cards->Cards(), Not(IsEmpty()));

    const auto dish = FindDish();
    ASSERT_NE(dish, 0u);
    const auto stove = cafe.FindRecommendedStove();
    const int before_cooking = stove->CookingCount();
    Run(CookingApi::Set, stove->saved_id, dish);
    ASSERT_EQ(stove->CookingCount(), before_cooking + 1);
    const auto cooking = stove->Cookings().back();
    first_cooking = cooking->id;
    EXPECT_FALSE(cooking->IsDone());
    // Ten seconds more than the stove needs: with a wait of 60 seconds the clock moves by 70, so
    // rounding can't leave the dish unfinished.
    Pass(stove->GetWaitTime() + base::Duration::WholeSeconds(10));
    EXPECT_TRUE(cooking->IsDone());

    const auto counter = FindPiece(state::FurnitureCategory::CateringTable);
    ASSERT_TRUE(counter);
    // Moves the whole cooking to the counter. The call names the counter by its saved_id, while
    // the count on the tray is looked up by piece_id.
    Run(TrayServiceApi::SetFromCooking, counter->saved_id, cooking->id, cooking->count);
    EXPECT_EQ(cafe.dishes->Find(dish)->CountOnTray(counter->piece_id), cooking->count);

    // Works on a clone, so that the café's own stove changes its place only through a save.
    // Otherwise the comparison with the old place would prove nothing.
    const auto moved = FindPiece(state::FurnitureCategory::Stove)->Clone();
    const state::Point before = moved->place_point;
    // Tries the squares of a 6 by 6 area one by one, since some may not accept the stove. The
    // piece is looked up anew each time, and the loop ends as soon as its place has changed.
    // Square 13, for example, is {1, 2}.
    for (int square = 0; square < 36 && FindPiece(state::FurnitureCategory::Stove)->place_point == before;
         ++square) {
      moved->place_point = {square % 6, square / 6};
      Run(CafeApi::Save, cafe.furniture->floor_id, cafe.furniture->wall_id, state::FurniturePieces{moved},
          state::FurniturePieces{}, state::FurniturePieces{});
    }
    EXPECT_NE(FindPiece(state::FurnitureCategory::Stove)->place_point, before);
  }

  // Without a saved account, the login below sends the id 0 again and gets a new player.
  state::SavedLogin::ClearAll();
  // Replaces the title by an empty scene, so that the reboot can change to it without its real
  // screen.
  const StandInLayout title("scenes/Title", "<scene/>");
  TheGame::Reboot();
  EXPECT_EQ(TheServerLine().SessionToken(), "");
  while (Curtain::IsChanging()) Frames(1);
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Title);
  state::ThePlayer().Reset();  // as the title does
  LogIn();
  // Happens between login and LoadPlayer() on purpose, when the second player's café hasn't been
  // fetched yet.
  TheLifeCycle().SetFocus(false);
  EXPECT_THAT(ScheduledNotifications(), Not(IsEmpty()));  // who leaves now still hears from the café
  LoadPlayer();
  EXPECT_NE(player.user->user_id, first_player);
  EXPECT_NE(state::SavedLogin::account_id, first_account);
  // The first player left a full tray and a cooking behind. Neither may show up in the café of the
  // second.
  EXPECT_THAT(player.cafe->dishes->GetTrayItems(), IsEmpty());
  for (const auto& stove : player.cafe->Stoves()) {
    for (const auto& cooking : stove->Cookings()) EXPECT_NE(cooking->id, first_cooking);
  }
}

TEST_F(BootTest, UnchangedTablesAreDownloadedAgainOnlyIfAsked) {
  LogIn();
  const int tables = TheMasterDataLoader().Count();
  // The path is worked out once and kept in the lambda, which looks at the disk anew at each call.
  const auto is_there = [file = MasterDataLoader::CachePath(wire::TypeOf<wire::Dish>())] {
    return std::filesystem::exists(file);
  };
  Run(DownloadApi::GetList);
  EXPECT_TRUE(is_there());
  // Pretends that the player has no revision yet. The reload then removes the saved file and sets
  // a new revision, but the tables in memory stay, so their count is unchanged. The file returns
  // with the next BootLoad().
  state::ThePlayer().user->last_revision = 0;
  Run(DownloadApi::GetListForReload);
  EXPECT_FALSE(is_there());
  EXPECT_GT(state::ThePlayer().user->last_revision, 0);
  EXPECT_EQ(TheMasterDataLoader().Count(), tables);
  Run([] { return TheMasterDataLoader().BootLoad(); });
  EXPECT_TRUE(is_there());
}

}  // namespace
}  // namespace game
