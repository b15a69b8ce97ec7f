#pragma once
// A café on an offscreen App, with the game's real furniture and town.

#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "server/server.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_map_info.h"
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
    setenv("XDG_CACHE_HOME", (BUILD_DIR + "/cafe_screen_test").c_str(), 1);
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
    state::Server::SetAssetBundleUrl(server_->Url());
    const auto lists = AssetBundleManager::Inst()->FindChanges(Extent::WholeGame);
    StepUntil([&] { return lists.IsThere(); });
  }
  ~CafeScreenTest() override {
    World::Inst().EndAll();
    for (const Touch& touch : TheInput().touches()) TheInput().Feed(touch.finger, Touch::Phase::Ended, {});
    app->Step();
  }

  static state::FurnitureInfo& Furniture() { return *state::GameDataInfo::Inst().cafe_info->furniture; }
  // Adds a piece of furniture to the player's café. Call it before Show.
  static uint32_t Add(uint64_t kind, state::Point square,
                      state::Direction direction = state::Direction::Bottom) {
    state::FurniturePieces& placed = Furniture().furniture_layout;
    const auto id = static_cast<uint32_t>(placed.size()) + 1;
    placed.push_back(std::make_shared<state::FurniturePiece>(id, kind, square,
                                                             state::CafeDefine::Location::Cafe, direction));
    return id;
  }

  // Shows the café and waits until all its pictures are loaded.
  UICafeMapController& Show() {
    map = InstantiateAs<UICafeMapController>("cafe_map/Map");
    const RoutineHandle showing = map->Start(map->Show());
    StepUntil([&] { return !showing.IsRunning() && !AssetBundleManager::Inst()->IsLoading(); });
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
  View Eye() const { return map->CameraController().Get<Camera>()->view(); }
  // Saves a picture for people to look at: build/tests/test-game/pictures/NAME.png.
  static void Picture(const std::string& name) { app->SavePicture(BUILD_DIR + "/pictures/" + name + ".png"); }

  static inline std::unique_ptr<App> app;
  Ref<UICafeMapController> map;

 private:
  static inline std::unique_ptr<server::Server> server_;
};

}  // namespace game
