/*
 * Measures the layout edit in the fullest café in three parts: opening it, entering and leaving it
 * many times, and dragging a table in it. The stock is filled before the café is shown, so the
 * editor has furniture of each kind to list. Each part first runs unmeasured, so that loading and
 * caches don't spoil its figures. The drag is reported as the difference to the same view at rest.
 */
#include "game/layout_edit/layout_edit.h"

#include <fmt/format.h>

#include <cmath>
#include <cstdint>
#include <memory>
#include <stdexcept>

#include "bench/bench.h"
#include "bench/cafe_stage.h"
#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/layout_edit/carried_furniture.h"
#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/furnishings.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user_cafe.h"

namespace bench {
namespace {

using namespace game;

// Opening and measuring lengths are in frames; kVisits counts times of entering and leaving.
constexpr int kOpening = 60, kFrames = 600, kVisits = 20;
// The square where the drag begins. A table has to stand there, or Run ends with an exception.
constexpr state::Point kTable{4, 2};

// Puts some of each kind into the stock.
void FillStock() {
  wire::List<wire::Furniture> kinds;
  wire::List<wire::UserFurniture> owned;
  for (const wire::Furniture& kind : state::master::Table<wire::Furniture>()) {
    kinds.push_back(std::make_shared<wire::Furniture>(kind));
    // The kind's id is given twice, so each kind gets a record of its own under a different first
    // number.
    owned.push_back(std::make_shared<wire::UserFurniture>(
        wire::UserFurniture{uint64_t{kind._id}, kind._id, 20, 0, false}));
  }
  state::ThePlayer().cafe->furniture->UpdateShop(kinds);
  state::ThePlayer().cafe->furniture->ReplaceOwned(owned);
}

void Enter(CafeMap& map) {
  LayoutEdit::Enter(map);
}

void Leave() {
  // Needs an open layout edit, so it must follow Enter.
  TheWorld().FindComponent<LayoutEdit>()->OnBack();
}

int Run(Arguments) {
  CafeStage stage;
  FillStock();
  CafeMap& map = stage.Show();
  stage.FrameTime(kOpening);

  // Returns the longest of the 60 frames after entering. The 60 after leaving are run but not
  // counted, so that closing doesn't reach into the next visit.
  const auto visit = [&] {
    Enter(map);
    const double longest = FrameTimes(stage.app(), kOpening).back();
    Leave();
    stage.FrameTime(kOpening);
    return longest;
  };
  visit();  // loads files from the disk
  fmt::print("opening_longest_ms {:.1f}\n", visit());
  for (int i = 0; i < kVisits; ++i) visit();  // fills the caches
  // Read after 22 visits, so that growth over the next 20 comes from repeating them and not from
  // first use.
  const size_t heap = Heap(), objects = TheWorld().ObjectCount();
  for (int i = 0; i < kVisits; ++i) visit();
  fmt::print("heap_growth {}\nobjects_left {}\n", static_cast<int64_t>(Heap() - heap),
             static_cast<int64_t>(TheWorld().ObjectCount() - objects));

  Enter(map);
  stage.FrameTime(kFrames);  // loads the view
  const double still = stage.FrameTime(kFrames);
  // Turns the square into a pixel with the camera as it stands after the editor's view has
  // settled, since touches are fed in pixels.
  const Vec2 table = map.Camera().Get<Camera>()->view().ToPixel(map.Plan().GetSquarePosition(kTable).xy());
  TheInput().Feed(0, Touch::Phase::Began, table);
  // Moves the finger on a circle of radius 150 that begins at the table itself: frame 0 adds (0,
  // 0), frame 50 about (126, 69). A full turn takes about 314 frames.
  const auto circle = [&](int frame) {
    const float turn = static_cast<float>(frame) / 50;
    TheInput().Feed(0, Touch::Phase::Moved, table + Vec2{std::sin(turn), 1 - std::cos(turn)} * 150);
  };
  // Lets the drag begin before it is measured. The next call counts its frames from 0 again, so
  // the finger returns to the table first.
  FrameTimes(stage.app(), kOpening, circle);
  // Without this check, a touch that missed would give a drag time near 0 that looks like a good
  // result.
  if (!TheWorld().FindComponent<CarriedFurniture>()) throw std::runtime_error("nothing is dragged");
  const double dragging = FrameTimes(stage.app(), kFrames, circle)[kFrames / 2];
  fmt::print("drag_ms {:.2f}\n", dragging - still);
  return 0;
}

const Entry layout_edit(
    "edit",
    "the layout edit of the fullest café: its longest frame while it opens, what 20 visits "
    "leave behind, and what a drag adds to a frame",
    Run);

}  // namespace
}  // namespace bench
