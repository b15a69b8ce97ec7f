// The café as the player finds it, against the game's own server.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/api/account_api.h"
#include "game/api/adventure_api.h"
#include "game/api/avatar_api.h"
#include "game/api/cafe_api.h"
#include "game/api/clerk_api.h"
#include "game/api/download_api.h"
#include "game/api/tray_service_api.h"
#include "game/api/tutorial_api.h"
#include "game/api/user_api.h"
#include "game/cafe/cafe_map_info.h"
#include "game/cafe/cafe_view.h"
#include "game/cooking/cuisine_data.h"
#include "game/cooking/stove_data.h"
#include "game/data/game_data_cafe_cuisine_data_info.h"
#include "game/data/game_data_cafe_info.h"
#include "game/data/game_data_info.h"
#include "game/data/local_data.h"
#include "game/data/param_manager.h"
#include "game/data/player_profile.h"
#include "game/data/user_info.h"
#include "game/frame/app_mng.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/server.h"
#include "game/frame/server_time.h"
#include "game/startup/scene_sound_load_manager.h"
#include "server/early.h"
#include "server/server.h"
#include "tests/folders.h"

namespace game {
namespace {

class CafeSceneTest : public testing::Test {
 protected:
  CafeSceneTest() {
    AddPictures(base::ContentFolder() / "share/pictures");
    Server::SetLocalUrl(server.Url());
    PlayerProfile::ClearAll();
    LocalData::UpdateData(Local_DialogState{});
    GameDataInfo::Inst().Reset();
    AppMng::Create();
    LogIn();
    SceneFadeManager::LoadScene(Scene::Cafe, SceneArguments{CafeDefine::CafeType::Home}, true, 0, 0);
    Wait([] { return !SceneFadeManager::IsChanging(); });
    view = World::Inst().FindComponent<CafeView>();
  }
  ~CafeSceneTest() override {
    SceneSoundLoadManager::ChangeScene("", "Title");
    World::Inst().EndAll();
  }

  template <typename Ended>
  void Wait(Ended ended) {
    for (int frame = 0; frame < 3000 && !ended(); ++frame) app.Step();
    ASSERT_TRUE(ended());
  }
  void WaitSeconds(double seconds) {
    for (int frame = 0; frame < seconds * 60; ++frame) app.Step();
  }

  template <typename Method, typename... Args>
  void Run(Method method, Args... args) {
    bool done = false;
    method(args..., [&](const auto&...) { done = true; });
    Wait([&] { return done; });
  }
  void LogIn() {
    Run(AccountApi::Login, "", 0);
    Run(DownloadApi::GetList2);
    Run([](auto didEnd) { ParamManager::Inst().BootLoad({}, didEnd); });
    Run([](auto didEnd) { AssetBundleManager::Inst()->GetServerVersionList(didEnd); });
    Run(TutorialApi::GetList, false);
    Run(UserApi::HelpCount);
    Run(CafeApi::Get);
    Run(CafeApi::Load);
    Run(AvatarApi::Get);
    Run(ClerkApi::GetList);
    Run(ClerkApi::GetCafeDeck);
    Run(TrayServiceApi::GetList);
    Run(AdventureApi::GetList);
  }

  // Like a finger on the first object of that name, or on a piece of furniture.
  void Tap(std::string_view name) {
    Object* object = World::Inst().Find(name);
    ASSERT_TRUE(object) << name;
    TapAt(*object, {});
  }
  void TapPiece(uint32_t uniqueIndex) {
    TapAt(*World::Inst().Find(fmt::format("Furniture_{:06}", uniqueIndex)), {0, 30});
  }
  void TapAt(const Object& object, Vec2 shift) {
    const Vec2 pixel = Camera::ViewOf(object).ToPixel(object.WorldPosition().xy() + shift);
    TheInput().Feed(0, Touch::Phase::Began, pixel);
    app.Step();
    TheInput().Feed(0, Touch::Phase::Ended, pixel);
    app.Step();
  }

  void Picture(const std::string& name) { app.SavePicture(BUILD_DIR + "/pictures/" + name + ".png"); }

  App app{{.width = 640, .height = 1136, .offscreen = true}};
  server::Server server{{.adjust = server::StartEarly, .now = [] { return TheClock().WallClock(); }}};
  Ref<CafeView> view;
};

TEST_F(CafeSceneTest, ThreeDishesToACounterAndTheRestIntoTheStock) {
  const auto& cafe = *GameDataInfo::Inst().CafeInfo;
  const auto stove = *std::ranges::find_if(cafe.StoveList(), &StoveData::IsCookComplete);
  const auto dish = cafe.CuisineData->GetCuisineData(stove->NowCooking()->CookId);
  const int made = stove->NowCooking()->Count, in_stock = dish->StockCount();
  WaitSeconds(2);
  Picture("cafe_scene");
  World::Inst().Find("People")->SetActive(false);  // nobody stands before the stove

  TapPiece(stove->UniqueIndex);
  WaitSeconds(0.7);
  Picture("cafe_finished_dish");
  Tap("Button_Tray");
  WaitSeconds(1);
  Tap("Button_Up");
  WaitSeconds(0.5);
  Tap("Button_Up");
  WaitSeconds(0.5);
  Picture("cafe_how_many");
  Tap("Button_Ok");
  for (int question = 0; question < 2; ++question) {  // whether for good; the rest goes into the stock
    WaitSeconds(1);
    Picture("cafe_question_" + std::to_string(question));
    Tap("Button_Yes");
  }
  WaitSeconds(1);
  Picture("cafe_served");
  EXPECT_EQ(stove->CookListCount(), 0);
  EXPECT_EQ(dish->TrayCount(), 3);
  EXPECT_EQ(dish->StockCount(), in_stock + made - 3);
}

}  // namespace
}  // namespace game
