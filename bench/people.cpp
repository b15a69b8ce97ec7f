/*
 * Finds what 60 walking people add to a frame, by subtracting the time of the same stage without
 * them. Then 200 visitors with portraits come and go twice, and the second round shows what they
 * leave on the heap and among the world's objects.
 */
#include <fmt/format.h>

#include <cstdint>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/characters/cafe_character.h"
#include "game/figures/portrait.h"
#include "state/cafe/floor_plan.h"

namespace bench {
namespace {

using namespace game;

constexpr int kPeople = 60, kFrames = 600, kManyPeople = 200;

CafeCharacter& Add(const state::FloorPlan& map, Object* parent, uint64_t i) {
  auto& body = *InstantiateAs<CafeCharacter>("characters/CafeCharacter", parent);
  // Fills a block of ten by ten squares row by row: person 37 stands at column 7, row 3, and so
  // does person 137.
  body.Init(map, {static_cast<int>(i % 10), static_cast<int>(i / 10 % 10)});
  body.Looks().Init(CharacterLook::Customer(state::CustomerType::Normal, 3001 + i % 18));
  return body;
}

int Run(Arguments) {
  CafeStage stage;
  const state::FloorPlan& map = stage.Show().Plan();
  Object* const crowd = &Object::Make("crowd", TheWorld().Find("People"));
  stage.FrameTime(kFrames);  // warm-up
  const double alone = stage.FrameTime(kFrames);
  for (uint64_t i = 0; i < kPeople; ++i) {
    CafeCharacter& body = Add(map, crowd, i);
    body.Start([&body, &map]() -> Routine {
      for (;;) {
        const state::Point here = body.Square();
        // Walks to row 0 and back, or to the last row and back for those who already stand in row
        // 0, so that everyone has a way to go.
        co_await body.Walk({{here.x, here.y ? 0 : map.floor_height - 1}, here});
      }
    });
  }
  stage.FrameTime(kFrames);
  fmt::print("people_ms {:.2f}\n", stage.FrameTime(kFrames) - alone);

  const auto come_and_go = [&] {
    Object& visitors = Object::Make("visitors", crowd);
    int faces = 0;
    for (uint64_t i = 0; i < kManyPeople; ++i) {
      auto& face = Object::Make("face", &visitors).Add<Portrait>();
      face.SetSize({80, 80});
      face.Start([&face, &faces, i]() -> Routine {
        co_await face.ShowFace(CharacterLook::Customer(state::CustomerType::Normal, 3001 + i % 18));
        ++faces;
      });
      Add(map, &visitors, i);
    }
    while (faces < kManyPeople) stage.app().Step();
    visitors.Destroy();
    stage.FrameTime(60);
  };
  // The first round fills the caches, which would otherwise look like growth.
  come_and_go();
  const size_t heap = Heap(), objects = TheWorld().ObjectCount();
  come_and_go();
  fmt::print("heap_growth {}\nobjects_left {}\n", static_cast<int64_t>(Heap() - heap),
             static_cast<int64_t>(TheWorld().ObjectCount() - objects));
  return 0;
}

const Entry people("people",
                   "60 people who walk in the fullest café: milliseconds that they add to a frame, and what "
                   "200 others and their portraits leave behind",
                   Run);

}  // namespace
}  // namespace bench
