#pragma once
// Runs the complete game from the café on, with its own server.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include "base/content.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "engine/draw/renderer.h"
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
#include "game/cafe/cafe_view.h"
#include "game/cafe/screens.h"
#include "game/characters/cafe_character_emotion.h"
#include "game/cooking/serving.h"
#include "game/frame/app_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/net/master_data_manager.h"
#include "game/sound/scene_sound_load_manager.h"
#include "server/api.h"
#include "server/early.h"
#include "server/server.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/player/local_data.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "tests/folders.h"
#include "wire/api/puzzle.h"

namespace game {

class CafeSceneTest : public testing::Test {
 protected:
  CafeSceneTest() {
    AddPictures(base::ContentFolder() / "share/pictures");
    state::Server::SetLocalUrl(server.Url());
    state::PlayerProfile::ClearAll();
    state::LocalData::UpdateData(state::LocalDialogState{});
    state::GameDataInfo::Inst().Reset();
    AppManager::Create();
    LogIn();
    Open(ShowCafe{}, {.out = 0, .in = 0});
    Wait([] { return !SceneFadeManager::IsChanging(); });
    view = World::Inst().FindComponent<CafeView>();
  }
  ~CafeSceneTest() override {
    SceneSoundLoadManager::ChangeScene("", "Title");
    World::Inst().EndAll();
  }

  // Runs a frame without drawing it. Scripts draw their pictures themselves.
  void Step() {
    TheRenderer().is_watched = false;
    app.Step();
    TheRenderer().is_watched = true;
  }
  template <typename Ended>
  void Wait(Ended ended) {
    for (int frame = 0; frame < 12000 && !ended(); ++frame) app.Step();
    ASSERT_TRUE(ended());
  }
  void WaitSeconds(double seconds) {
    for (int frame = 0; frame < seconds * 60; ++frame) Step();
  }

  template <typename Method, typename... Args>
  void Run(Method method, Args... args) {
    const auto outcome = method(args...);
    Wait([&] { return outcome.IsThere(); });
  }
  // Changes something on the server without the game knowing.
  void OnServer(std::function<void(server::Player&)> deed) {
    requests->Add([deed](server::Player& player, const wire::RequestPuzzleRetire&) {
      deed(player);
      return wire::ResponsePuzzleRetire{};
    });
    Run([] { return api::Send(wire::RequestPuzzleRetire{}); });
  }
  void LogIn() {
    Run(AccountApi::Login, "", 0);
    Run(DownloadApi::GetList2);
    Run([] { return MasterDataManager::Inst().BootLoad(); });
    Run([] { return AssetBundleManager::Inst()->FindChanges(Extent::WholeGame); });
    Run(TutorialApi::GetList, Cup::Hidden);
    Run(UserApi::HelpCount);
    Run(CafeApi::Get);
    Run(CafeApi::Load);
    Run(AvatarApi::Get);
    Run(ClerkApi::GetList);
    Run(ClerkApi::GetCafeDeck);
    Run(TrayServiceApi::GetList);
    Run(AdventureApi::GetList);
  }

  // See engine/app/rehearsal.h.
  void Play(const std::string& script) {
    const auto fault = Rehearsal::Begin(app, script, BUILD_DIR + "/pictures");
    while (!fault.IsThere()) app.Step();
    EXPECT_EQ(fault.Value(), "");
  }
  static std::string NameOf(state::PieceId piece_id) { return fmt::format("Furniture_{:06}", piece_id); }
  static std::string TextOf(std::string_view label) {
    return World::Inst().Find(label)->Get<Label>()->text();
  }
  static void Pass(base::Span time) { TheClock().SetWallClock(TheClock().WallClock() + time); }

  // Fills both trays and waits until everything is eaten.
  void SellDishesForALevel() {
    const auto counters =
        view->MapController().MapInfo().GetPieces(state::CafeDefine::FurnitureCategory::CateringTable);
    const auto& trays = state::GameDataInfo::Inst().cafe_info->tray_service->tray_services;
    ServeFromStock(counters[0], 1003, 14);
    Wait([&] { return trays.size() == 1; });
    ServeFromStock(counters[1], 1002, 12);
    Wait([&] { return trays.size() == 2; });
    Pass(std::max(trays[0]->RestTime(), trays[1]->RestTime()));
  }

  App app{{.width = 640, .height = 1136, .offscreen = true}};
  server::Requests* requests = nullptr;
  server::Server server{{.adjust =
                             [this](server::Api& api) {
                               server::StartEarly(api);
                               requests = &api.requests();
                             },
                         .now = [] { return TheClock().WallClock(); }}};
  Ref<CafeView> view;
};

}  // namespace game
