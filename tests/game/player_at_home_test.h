/*
 * Runs the real game without a visible window against a server inside the test. The App is shared
 * by all tests of a suite, while each test has its own server and begins with an empty saved
 * login. The constructor points the game at that server, connects the ServerLine to the state and
 * logs in; after that, tests touch the screen or send requests. Await, Wait and Tap drive
 * everything by stepping the App, and the server reads the game's clock, so both sides agree on
 * the time.
 */
#pragma once
// A logged-in player with a screen and their own server; the café has two stoves and two counters.

#include <cstdint>
#include <cstdlib>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/draw/renderer.h"
#include "engine/object/world.h"
#include "game/api/account_api.h"
#include "game/api/cafe_api.h"
#include "game/api/clerk_api.h"
#include "game/api/item_api.h"
#include "game/api/tray_service_api.h"
#include "game/assets/asset_bundles.h"
#include "game/frame/transmission_windows.h"
#include "server/server.h"
#include "state/player/local_data.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"
#include "state/story/tutorial_progress.h"
#include "tests/folders.h"
#include "tests/full_pantry.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"

namespace game {

class PlayerAtHomeTest : public state::ThingsTest {
 protected:
  static void SetUpTestSuite() {
    // Must come before the App is made, so that cached files go to the build folder and not to the
    // user's own cache.
    setenv("XDG_CACHE_HOME", (tests::BuildFolder() + "/player_at_home").c_str(), 1);
    app = std::make_unique<App>(App::Options{.offscreen = true});
    AddPictures(base::ContentFolder() / "share/pictures");
    TheRenderer().is_watched = false;  // only Picture draws
  }
  static void TearDownTestSuite() {
    TheRenderer().is_watched = true;
    app = nullptr;
  }

  // `adjust` changes the server's requests.
  explicit PlayerAtHomeTest(std::function<void(server::Api&)> adjust = server::StartWithFullPantry)
      : server_{{.adjust = std::move(adjust), .now = [] { return engine::TheClock().WallClock(); }}} {
    state::ReadTables();
    // What an earlier test has saved would otherwise log in to an account that this test's server
    // doesn't know.
    state::SavedLogin::ClearAll();
    state::LocalData::Set(state::SkippedQuestions{});
    Object::Make("_GlobalData");
    state::Server::SetLocalUrl(server_.Url());
    state::Server::SetDownloadsUrl(server_.Url());
    ServerLine::Surroundings& around = TheServerLine().surroundings;
    // Replaces all surroundings at once, so ShowTransmissions has to come after it.
    around = {.sign = [](wire::RequestBase& common) { common._user_id = state::ThePlayer().user->user_id; },
              .apply_reply = state::ApplyReply};
    ShowTransmissions(around);
    Await(TheAssetBundles().FindChanges(Extent::WholeGame));
    LogIn();
  }
  ~PlayerAtHomeTest() override {
    // The body runs before server_ is destroyed, so open requests and objects are gone while the
    // server still exists.
    TheServerLine().Reset();
    TheWorld().EndAll();
  }

  // Clears the game's state and loads everything from the server again.
  static void LogIn() {
    state::ThePlayer().Reset();
    // Set after Reset(), which replaces the player's state.
    state::ThePlayer().tutorial->is_first_tutorial_finished = true;
    TheServerLine().Reset();
    // Without a saved account the id is 0. The check is needed because std::stoull throws on an
    // empty string.
    const uint64_t id =
        state::SavedLogin::account_id.empty() ? 0 : std::stoull(state::SavedLogin::account_id);
    Await(AccountApi::Login(state::SavedLogin::account_token, id));
    for (const auto request : {CafeApi::Get, CafeApi::Load, ClerkApi::GetList, ClerkApi::GetCafeDeck})
      Await(request());
    Await(TrayServiceApi::GetList(Cup::Hidden));
    Await(ItemApi::GetList());
  }

  // Runs the game until the outcome is there.
  template <typename Result>
  static Result Await(api::OutcomeOf<Result> outcome) {
    StepUntil([&] { return outcome.IsThere(); });
    return outcome.Value();
  }
  template <typename Ended>
  static void StepUntil(Ended ended) {
    // Gives up after 2000 frames, about 33 seconds at 60 frames per second, so a missing answer
    // fails the test instead of blocking it. The condition is asked once more after the loop and
    // must bear that.
    for (int frame = 0; frame < 2000 && !ended(); ++frame) app->Step();
    ASSERT_TRUE(ended());
  }
  static void Wait(float seconds) {
    // Counts 60 frames per second and rounds up: 0.5 seconds are 30 frames, 0.01 seconds are one.
    for (int i = 0; i < seconds * 60; ++i) app->Step();
  }
  // Presses and releases at a position of the screen, in design units, and waits for the reaction.
  static void Tap(Vec2 place) { TapPixel(View::OfScreen().ToPixel(place)); }
  static void TapPixel(Vec2 pixel) {
    TheInput().Feed(0, Touch::Phase::Began, pixel);
    // A frame between press and release lets the game see the finger down before it is lifted.
    app->Step();
    TheInput().Feed(0, Touch::Phase::Ended, pixel);
    Wait(0.7f);
  }
  // Taps the object with this name, wherever it is.
  static void Tap(std::string_view name) {
    Vec2 pixel;
    // Also fills in the pixel. If the object can't be touched, the test function isn't left, but
    // nothing is tapped.
    ASSERT_TRUE(engine::CanBeTouched(name, pixel)) << name << " can't be touched";
    TapPixel(pixel);
  }
  // Saves a picture for people to look at: build/tests/test-game/pictures/NAME.png.
  static void Picture(const std::string& name) {
    // Pictures still being loaded would be missing from the saved one. Drawing is then switched on
    // just long enough for it.
    StepUntil([] { return !TheAssetBundles().IsLoading(); });
    TheRenderer().is_watched = true;
    Wait(0.1f);
    app->SavePicture(tests::BuildFolder() + "/pictures/" + name + ".png");
    TheRenderer().is_watched = false;
  }

  std::string ServerUrl() const { return server_.Url(); }

  static inline std::unique_ptr<App> app;

 private:
  server::Server server_;
};

}  // namespace game
