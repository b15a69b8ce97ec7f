#include <fmt/format.h>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/characters/cafe_character_base.h"
#include "game/figures/ui_part_animation_texture.h"
#include "state/cafe/cafe_map_info.h"

namespace bench {
namespace {

using namespace game;

constexpr int kPeople = 60, kFrames = 600, kManyPeople = 200;

CafeCharacterBase& Add(const state::CafeMapInfo& map, Object* parent, uint64_t i) {
  auto& body = *InstantiateAs<CafeCharacterBase>("characters/Character_{0}", parent);
  body.Init(map, {static_cast<int>(i % 10), static_cast<int>(i / 10 % 10)});
  body.Looks().Init(CharacterLook::Customer(state::CafeDefine::CustomerType::Normal, 3001 + i % 18));
  return body;
}

int Run(Arguments) {
  CafeStage stage;
  const state::CafeMapInfo& map = stage.Show().MapInfo();
  Object* const crowd = &Object::Make("crowd", World::Inst().Find("People"));
  stage.FrameTime(kFrames);  // warm-up
  const double alone = stage.FrameTime(kFrames);
  for (uint64_t i = 0; i < kPeople; ++i) {
    CafeCharacterBase& body = Add(map, crowd, i);
    body.Start([&body, &map]() -> Routine {
      for (;;) {
        const state::Point here = body.PointCurrent();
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
      auto& face = Object::Make("face", &visitors).Add<UIPartAnimationTexture>();
      face.SetSize({80, 80});
      face.Start([&face, &faces, i]() -> Routine {
        co_await face.CreateFaceTexture(
            CharacterLook::Customer(state::CafeDefine::CustomerType::Normal, 3001 + i % 18));
        ++faces;
      });
      Add(map, &visitors, i);
    }
    while (faces < kManyPeople) stage.app().Step();
    visitors.Destroy();
    stage.FrameTime(60);
  };
  come_and_go();
  const size_t heap = Heap(), objects = World::Inst().ObjectCount();
  come_and_go();
  fmt::print("heap_growth {}\nobjects_left {}\n", static_cast<int64_t>(Heap() - heap),
             static_cast<int64_t>(World::Inst().ObjectCount() - objects));
  return 0;
}

const Entry people("people",
                   "60 people who walk in the fullest café: milliseconds that they add to a frame, and what "
                   "200 others and their portraits leave behind",
                   Run);

}  // namespace
}  // namespace bench
