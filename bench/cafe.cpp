/*
 * Shows the fullest café twice and times the second showing, then measures how long its frames
 * take and how much the heap grows over them. The first showing gets the downloads out of the way,
 * and the scene is ended in between so that the second builds the map anew.
 */
#include <fmt/format.h>

#include <chrono>
#include <cstdint>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/object/world.h"
#include "game/names.h"
#include "state/cafe/floor_plan.h"

namespace bench {
namespace {

using namespace game;

constexpr int kFrames = 600;

int Run(Arguments) {
  CafeStage stage;
  stage.Show();  // downloads what it needs first
  TheWorld().EndScene();
  const auto begin = std::chrono::steady_clock::now();
  CafeMap& map = stage.Show();
  const std::chrono::duration<double, std::milli> first = std::chrono::steady_clock::now() - begin;
  fmt::print("first_ms {:.0f}\n", first.count());

  // Spreads 20 different dishes over the tables by their ids, from 1001 to 1020: piece 45 gets
  // 1001 + 5 = 1006.
  for (const auto& table : map.Plan().GetPieces(state::FurnitureCategory::Table))
    map.SetFurnitureDish(table->piece_id, 1001 + uint64_t{table->piece_id} % 20);
  stage.FrameTime(kFrames);  // warm-up
  const size_t heap = Heap();
  const double frame = stage.FrameTime(kFrames);
  // The difference is unsigned, so the cast turns a heap that shrank into a negative number.
  fmt::print("frame_ms {:.2f}\nheap_growth {}\n", frame, static_cast<int64_t>(Heap() - heap));
  return 0;
}

const Entry cafe("cafe",
                 "the fullest café: milliseconds to its first picture and for a frame, and heap growth", Run);

}  // namespace
}  // namespace bench
