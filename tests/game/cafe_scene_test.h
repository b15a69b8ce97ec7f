/*
 * Runs the game and its server in one process, offscreen, and lets a test drive them frame by
 * frame. The fixture resets the player, logs in, opens the café and keeps its screen in view; then
 * tests step frames, play scripts of taps or wait for requests. Two kinds of time matter: frames
 * move the scene, while the wall clock can be set ahead and is what the server reads as well.
 * After such a jump some frames must run before the game shows its effect.
 */
#pragma once
// Runs the complete game from the café on, with its own server.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <functional>
#include <string>
#include <string_view>
#include <utility>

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
#include "game/cafe/cafe_screen.h"
#include "game/cafe/screens.h"
#include "game/characters/cafe_character_emotion.h"
#include "game/cooking/serving.h"
#include "game/frame/scene_change.h"
#include "game/frame/the_game.h"
#include "game/net/master_data_loader.h"
#include "game/sound/scene_sheets.h"
#include "server/api.h"
#include "server/early.h"
#include "server/server.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/floor_plan.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/stove.h"
#include "state/player/local_data.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "tests/change_player.h"
#include "tests/folders.h"

namespace game {

class CafeSceneTest : public testing::Test {
 protected:
  // Login, skipped questions and player are shared by the tests of a process, so they are reset
  // before the game is created. The server's address must be set before LogIn sends its first
  // request, and view can be found only once the café is open.
  CafeSceneTest() {
    AddPictures(base::ContentFolder() / "share/pictures");
    state::Server::SetLocalUrl(server.Url());
    state::SavedLogin::ClearAll();
    state::LocalData::Set(state::SkippedQuestions{});
    state::ThePlayer().Reset();
    TheGame::Create();
    LogIn();
    Open(ShowCafe{}, {.darken = 0, .uncover = 0});
    Wait([] { return !Curtain::IsChanging(); });
    view = TheWorld().FindComponent<CafeScreen>();
  }
  ~CafeSceneTest() override {
    SceneSheets::ChangeScene("", "Title");
    // Ends the game's objects while app and server still exist, as members are destroyed after
    // this body.
    TheWorld().EndAll();
  }

  // Runs a frame without drawing it. Scripts draw their pictures themselves.
  void Step() {
    TheRenderer().is_watched = false;
    app.Step();
    TheRenderer().is_watched = true;
  }
  template <typename Ended>
  void Wait(Ended ended) {
    // Gives up after 12000 frames, 200 seconds at 60 a second. The condition is tested before the
    // first step, so one that already holds costs no frame. A failure returns from Wait but not
    // from the test that called it.
    for (int frame = 0; frame < 12000 && !ended(); ++frame) Step();
    ASSERT_TRUE(ended());
  }
  void WaitSeconds(double seconds) {
    // Counts frames, not time of the scene: 0.5 seconds are 30 frames, and at scale 4 the scene
    // moves by 2 seconds in them.
    for (int frame = 0; frame < seconds * 60; ++frame) Step();
  }

  template <typename Method, typename... Args>
  void Run(Method method, Args... args) {
    const auto outcome = method(args...);
    // Waits for the outcome to be there, without looking at whether it is a success.
    Wait([&] { return outcome.IsThere(); });
  }
  // Changes something on the server. The game knows only of the player's level, coins and gems.
  void OnServer(std::function<void(server::Player&)> change) {
    // The change is handed over first, because the request sent after it is what sets it off.
    ChangeOnRequest(*requests, std::move(change));
    Run([] { return api::Send(wire::RequestPuzzleRetire{}); });
  }
  void LogIn() {
    // Run finishes each step before the next begins, so later requests can build on the login and
    // on the master data.
    Run(AccountApi::Login, "", 0);
    Run(DownloadApi::GetList);
    Run([] { return TheMasterDataLoader().BootLoad(); });
    Run([] { return TheAssetBundles().FindChanges(Extent::WholeGame); });
    Run(TutorialApi::GetList, Cup::Hidden);
    Run(UserApi::HelpCount);
    Run(CafeApi::Get);
    Run(CafeApi::Load);
    Run(AvatarApi::Get);
    Run(ClerkApi::GetList);
    Run(ClerkApi::GetCafeDeck);
    Run(TrayServiceApi::GetList, Cup::Hidden);
    Run(AdventureApi::GetList);
  }

  // See engine/app/rehearsal.h.
  void Play(const std::string& script) {
    // Steps the app directly, not through Step, so that drawing stays on for the script's
    // pictures. An empty text means that the script ran without a fault.
    const auto fault = Rehearsal::Begin(app, script, tests::BuildFolder() + "/pictures");
    while (!fault.IsThere()) app.Step();
    EXPECT_EQ(fault.Value(), "");
  }
  // Pads the id to six digits: piece 42 is Furniture_000042.
  static std::string NameOf(state::PieceId piece_id) { return fmt::format("Furniture_{:06}", piece_id); }
  static std::string TextOf(std::string_view label) { return TheWorld().Find(label)->Get<Label>()->text(); }
  // Runs no frame, so the game sees the new time at its next step.
  static void Pass(base::Duration time) { TheClock().SetWallClock(TheClock().WallClock() + time); }

  // Fills both trays and waits until everything is eaten.
  void SellDishesForALevel() {
    const auto counters = view->Map().Plan().GetPieces(state::FurnitureCategory::CateringTable);
    const auto& trays = state::ThePlayer().cafe->trays->all;
    // Waiting for the first tray before serving the second keeps them apart. Both counters must be
    // empty at the start, or the sizes 1 and 2 would not fit.
    ServeFromStock(counters[0], 1003, 14);
    Wait([&] { return trays.size() == 1; });
    ServeFromStock(counters[1], 1002, 12);
    Wait([&] { return trays.size() == 2; });
    // Passes the longer of the two times: with 10 and 15 minutes left, 15 finish both.
    Pass(std::max(trays[0]->RestTime(), trays[1]->RestTime()));
  }

  App app{{.width = 640, .height = 1136, .offscreen = true}};
  // Declared before server, so that its nullptr is set first and can't overwrite the pointer
  // stored by adjust.
  server::Requests* requests = nullptr;
  server::Server server{{.adjust =
                             [this](server::Api& api) {
                               server::StartEarly(api);
                               requests = &api.requests();
                             },
                         .now = [] { return TheClock().WallClock(); }}};
  Ref<CafeScreen> view;
};

}  // namespace game
