#pragma once
// A café on an offscreen App, with the game's real furniture and town.

#include <cstdint>
#include <cstdlib>
#include <memory>
#include <string>

#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_map.h"
#include "server/server.h"
#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/reply/server.h"
#include "tests/folders.h"
#include "tests/state/full_cafe.h"
#include "tests/state/things.h"

namespace game {

class CafeScreenTest : public state::ThingsTest {
 protected:
  // Half the size of the layouts, so a unit is half a pixel.
  static void SetUpTestSuite() { Open(320, 568); }
  static void Open(int width, int height) {
    setenv("XDG_CACHE_HOME", (tests::BuildFolder() + "/cafe_screen_test").c_str(), 1);
    app = std::make_unique<App>(App::Options{.width = width, .height = height, .offscreen = true});
    AddPictures(base::ContentFolder() / "share/pictures");
    server_ = std::make_unique<server::Server>(server::Settings{});
  }
  static void TearDownTestSuite() {
    server_ = nullptr;
    app = nullptr;
  }

  CafeScreenTest() {
    state::ReadTable<wire::Furniture>("Furniture");
    state::ReadTable<wire::Dish>("Dish");

    Object::Make("_GlobalData");
    state::Server::SetDownloadsUrl(server_->Url());
    const auto lists = TheAssetBundles().FindChanges(Extent::WholeGame);
    StepUntil([&] { return lists.IsThere(); });
  }
  ~CafeScreenTest() override {
    TheWorld().EndAll();
    for (const Touch& touch : TheInput().touches()) TheInput().Feed(touch.finger, Touch::Phase::Ended, {});
    app->Step();
  }

  static state::Furnishings& Furniture() { return *state::ThePlayer().cafe->furniture; }
  // Adds a piece of furniture to the player's café. Call it before Show.
  static state::PieceId Add(uint64_t kind, state::Point square,
                            state::Direction direction = state::Direction::Bottom) {
    state::FurniturePieces& placed = Furniture().pieces;
    const state::PieceId id = placed.size() + 1;
    placed.push_back(
        std::make_shared<state::FurniturePiece>(id, kind, square, state::FurnitureSource::Stock, direction));
    return id;
  }

  // Shows the café and waits until all its pictures are loaded.
  CafeMap& Show() {
    map = InstantiateAs<CafeMap>("cafe_map/CafeMap");
    const RoutineHandle showing = map->Start(map->Show());
    StepUntil([&] { return !showing.IsRunning() && !TheAssetBundles().IsLoading(); });
    app->Step();
    return *map;
  }

  template <typename Ended>
  static void StepUntil(Ended ended) {
    for (int frame = 0; frame < 2000 && !ended(); ++frame) app->Step();
    ASSERT_TRUE(ended());
  }
  static void Steps(int count) {
    for (int i = 0; i < count; ++i) app->Step();
  }
  // Moves a finger to a position on the map and runs a frame.
  void Feel(Touch::Phase phase, Vec2 place, int finger = 0) {
    TheInput().Feed(finger, phase, Eye().ToPixel(place));
    app->Step();
  }
  View Eye() const { return map->Camera().Get<Camera>()->view(); }
  // Saves a picture for people to look at: build/tests/test-game/pictures/NAME.png.
  static void Picture(const std::string& name) {
    app->SavePicture(tests::BuildFolder() + "/pictures/" + name + ".png");
  }

  static inline std::unique_ptr<App> app;
  Ref<CafeMap> map;

 private:
  static inline std::unique_ptr<server::Server> server_;
};

}  // namespace game
