// The game without a single screen, against its own server: log in, load everything, run a café, and leave it
// to somebody else.

#include <gmock/gmock.h>

#include "engine/object/clock.h"
#include "game/api/account_api.h"
#include "game/api/adventure_api.h"
#include "game/api/avatar_api.h"
#include "game/api/cafe_api.h"
#include "game/api/clerk_api.h"
#include "game/api/cooking_api.h"
#include "game/api/customer_api.h"
#include "game/api/download_api.h"
#include "game/api/event_api.h"
#include "game/api/foot_print_api.h"
#include "game/api/item_api.h"
#include "game/api/login_bonus_api.h"
#include "game/api/mission_api.h"
#include "game/api/other_api.h"
#include "game/api/puzzle_api.h"
#include "game/api/reward_api.h"
#include "game/api/tray_service_api.h"
#include "game/api/tutorial_api.h"
#include "game/api/user_api.h"
#include "game/frame/app_mng.h"
#include "game/frame/scene_fade_manager.h"
#include "game/net/param_manager.h"
#include "server/early.h"
#include "server/server.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/food_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/game_data_food_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/reply/server.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master.h"
#include "tests/game/frames.h"
#include "tests/game/stand_in_layout.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::IsEmpty;
using testing::Not;

class BootTest : public testing::Test {
 protected:
  BootTest() {
    TheClock().StepBy(0);
    TheClock().SetWallClock({now_});
    Server::SetLocalUrl(server.Url());
    ParamManager::RemoveMasterData();
    PlayerProfile::ClearAll();
    GameDataInfo::Inst().Reset();
    AppMng::Create();
    NetManager::Inst().surroundings.tell = [](const std::string&, std::function<void()> closed) { closed(); };
  }
  ~BootTest() override { World::Inst().EndAll(); }

  // Lets a method of an API run to its callback.
  template <typename Method, typename... Args>
  void Run(Method method, Args... args) {
    bool done = false;
    const auto end = [&](const auto&...) { done = true; };
    if constexpr (std::is_invocable_v<Method, Args..., decltype(end)>) {
      method(args..., end);
    } else {
      api::Then(method(args...), [&] { done = true; });
    }
    for (int frame = 0; !done && frame < 600; ++frame) Frames(1);
    ASSERT_TRUE(done);
  }

  void LogIn() {
    PlayerProfile::Load();
    const uint64_t id = PlayerProfile::AccountID.empty() ? 0 : std::stoull(PlayerProfile::AccountID);
    Run(AccountApi::Login, PlayerProfile::AccountToken, id);
    Run(DownloadApi::GetList2);
    Run([](auto didEnd) { ParamManager::Inst().BootLoad({}, didEnd); });
    PlayerProfile::SaveRivision();
  }

  void LoadPlayer() {
    Run(TutorialApi::GetList, false);
    Run(UserApi::HelpCount);
    Run(CafeApi::Get);
    Run(CafeApi::GetShop);
    Run(CafeApi::Load);
    Run(AvatarApi::Get);
    Run(AvatarApi::GetAvatarCostume);
    Run(ClerkApi::GetList);
    Run(ClerkApi::GetCafeDeck);
    Run(EventApi::PointGetList);
    Run(RewardApi::GetList, false);
    Run(OtherApi::GetList, false);
    Run(OtherApi::GetNonFriend, false);
    Run(TrayServiceApi::GetList);
    Run(FootPrintApi::GetList, false, true);
    Run(CustomerApi::GetList, false);
    Run(CustomerApi::GetReceivedHelpList, false);
    Run(ItemApi::GetList);
    Run(PuzzleApi::GetPuzzle, false);
    Run(AdventureApi::GetList);
    Run(MissionApi::GetBeginnerMissionDisplay);
    Run(EventPointApi::GetList);
    Run(LoginBonusApi::GetList);
  }

  // Something that the player has the foods for.
  static uint64_t FindDish() {
    for (const wire::Dish& row : master::Table<wire::Dish>()) {
      const CuisineMasterData dish(row._id, 0);
      const bool is_open = dish.creationLevel <= GameDataInfo::Inst().User->UserStatus.ReviewsLevel;
      if (is_open && GameDataInfo::Inst().FoodInfo->IsNeedFoodFill(dish.requiredFoodList)) return row._id;
    }
    return 0;
  }
  static std::shared_ptr<FurnitureLayoutData> FindPiece(CafeDefine::FurnitureCategory category) {
    for (const auto& item : GameDataInfo::Inst().CafeInfo->Furniture->FurnitureLayout) {
      if (item->Category == category) return item;
    }
    return nullptr;
  }

  // The game's clock and the server's are one.
  void Pass(base::Span time) {
    now_ += time.ticks;
    TheClock().SetWallClock({now_});
  }

  std::atomic<int64_t> now_ = base::DateTime::FromUnix(1'460'000'000).ticks;
  server::Server server{{.adjust = server::StartEarly, .now = [this] { return base::DateTime{now_}; }}};
};

TEST_F(BootTest, ACafeRunsAndIsLeftToSomebodyElse) {
  LogIn();
  LoadPlayer();
  const GameDataInfo& player = GameDataInfo::Inst();
  const uint64_t first_player = player.User->UserID;
  const std::string first_account = PlayerProfile::AccountID;
  uint64_t first_cooking = 0;
  {
    GameDataCafeInfo& cafe = *player.CafeInfo;
    EXPECT_THAT(player.Avatar->Parts, Not(IsEmpty()));
    EXPECT_THAT(cafe.CharaData->PossessionCharaData(), Not(IsEmpty()));

    const uint64_t dish = FindDish();
    ASSERT_NE(dish, 0u);
    const auto stove = cafe.GetRecomendStove();
    const int before_cooking = stove->CookListCount();
    Run(CookingApi::Set, stove->ServerUniqueIndex, dish);
    ASSERT_EQ(stove->CookListCount(), before_cooking + 1);
    const auto cooking = stove->CookList().back();
    first_cooking = cooking->UniqueID;
    EXPECT_FALSE(cooking->IsCookEnd());
    Pass(stove->GetWaitTime() + base::Span::WholeSeconds(10));
    EXPECT_TRUE(cooking->IsCookEnd());

    const auto counter = FindPiece(CafeDefine::FurnitureCategory::CateringTable);
    ASSERT_TRUE(counter);
    Run(TrayServiceApi::SetFromCooking, counter->ServerUniqueId, cooking->UniqueID, cooking->Count);
    EXPECT_EQ(cafe.CuisineData->GetCuisineData(dish)->CountOnTray(counter->ClientUniqueId), cooking->Count);

    const auto moved = FindPiece(CafeDefine::FurnitureCategory::Stove)->Clone();
    const Point before = moved->PlacePoint;
    for (int square = 0; square < 36 && FindPiece(CafeDefine::FurnitureCategory::Stove)->PlacePoint == before;
         ++square) {
      moved->PlacePoint = {square % 6, square / 6};
      Run(CafeApi::Save, cafe.Furniture->FloorId, cafe.Furniture->WallId, FurnitureLayoutList{moved},
          FurnitureLayoutList{}, FurnitureLayoutList{});
    }
    EXPECT_NE(FindPiece(CafeDefine::FurnitureCategory::Stove)->PlacePoint, before);
  }

  PlayerProfile::ClearAll();
  const StandInLayout title("Scenes/Title", "<scene/>");
  AppMng::Reboot();
  EXPECT_EQ(NetManager::Inst().SessionToken(), "");
  while (SceneFadeManager::IsChanging()) Frames(1);
  EXPECT_EQ(AppMng::CurrentScene(), Scene::Title);
  GameDataInfo::Inst().Reset();  // as the title does
  LogIn();
  LoadPlayer();
  EXPECT_NE(player.User->UserID, first_player);
  EXPECT_NE(PlayerProfile::AccountID, first_account);
  EXPECT_THAT(player.CafeInfo->CuisineData->GetTrayItems(), IsEmpty());
  for (const auto& stove : player.CafeInfo->StoveList()) {
    for (const auto& cooking : stove->CookList()) EXPECT_NE(cooking->UniqueID, first_cooking);
  }
}

}  // namespace
}  // namespace game
