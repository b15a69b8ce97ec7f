#include <fmt/format.h>
#include <malloc.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <ctime>

#include "bench/bench.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/renderer.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/cafe/map/ui_cafe_map_controller.h"
#include "server/server.h"
#include "state/cafe/cafe_map_info.h"
#include "state/reply/server.h"
#include "tests/game/full_cafe.h"

namespace bench {
namespace {

using namespace game;

constexpr int kFrames = 600;

// What this thread has worked, in milliseconds.
double Worked() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

size_t Heap() {
  return mallinfo2().uordblks;
}

// Knows when a frame is drawn, but not yet shown.
class Watch : public Component {
 public:
  double drawn = 0;

  void OnStart() override { Start(Look()); }

 private:
  Routine Look() {
    for (;;) {
      co_await EndOfFrame();
      drawn = Worked();
    }
  }
};

// From nothing to the first whole picture.
UICafeMapController& Show(App& app) {
  auto& map = *InstantiateAs<UICafeMapController>("Cafe/Map");
  bool is_ready = false;
  map.Init([&] { is_ready = true; });
  do {
    app.Step();
  } while (!is_ready || AssetBundleManager::Inst()->isAssetGetNow() || !TheRenderer().IsComplete());
  return map;
}

int Run(Arguments) {
  setenv("XDG_CACHE_HOME", (base::ContentFolder() / "../bench").c_str(), 1);
  server::Server server({});
  App app({.unlimited = true});
  AddPictures(base::ContentFolder() / "share/pictures");
  ReadTable<wire::Furniture>("Furniture");
  ReadTable<wire::Dish>("Dish");
  FillCafe();
  Object::Make("_GlobalData").KeepAcrossScenes();
  Server::SetAssetBundleUrl(server.Url());
  bool has_lists = false;
  AssetBundleManager::Inst()->GetServerVersionList([&](bool) { has_lists = true; });
  while (!has_lists) app.Step();

  Show(app);  // downloads what it needs
  World::Inst().EndScene();
  const auto begin = std::chrono::steady_clock::now();
  UICafeMapController& map = Show(app);
  const std::chrono::duration<double, std::milli> first = std::chrono::steady_clock::now() - begin;
  fmt::print("first_ms {:.0f}\n", first.count());

  for (const auto& table : map.MapInfo().GetFurnitureLayoutList(CafeDefine::FurnitureCategory::Table))
    map.SetFurnitureCuisine(table->ClientUniqueId, 1001 + table->ClientUniqueId % 20);
  const Watch& watch = Object::Make("watch").Add<Watch>();
  std::vector<double> frames;
  size_t heap = 0;
  for (int frame = -kFrames; frame < kFrames; ++frame) {  // the first ones warm it up
    if (frame == 0) heap = Heap();
    const double start = Worked();
    app.Step();
    if (frame >= 0) frames.push_back(watch.drawn - start);
  }
  const auto growth = static_cast<int64_t>(Heap() - heap);
  std::ranges::nth_element(frames, frames.begin() + kFrames / 2);
  fmt::print("frame_ms {:.2f}\nheap_growth {}\n", frames[kFrames / 2], growth);
  return 0;
}

const Entry cafe("cafe",
                 "the fullest café: milliseconds to its first picture and for a frame, and heap growth", Run);

}  // namespace
}  // namespace bench
