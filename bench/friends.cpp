/*
 * Measures two things in one running game: what visits to strangers leave on the heap, and the
 * longest frame while a long friends list opens. The visits come first, with three unmeasured
 * series to fill the caches. The list is then opened from another tab, so that the work of
 * building it falls into the measured frames.
 */
#include <fmt/format.h>

#include <cstdint>

#include "bench/bench.h"
#include "bench/watch.h"
#include "bench/whole_game.h"
#include "engine/draw/renderer.h"
#include "engine/object/world.h"
#include "engine/ui/button.h"
#include "game/api/api_base.h"
#include "game/frame/scene_change.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "tests/change_player.h"

namespace bench {
namespace {

using namespace game;

constexpr int kFriends = 50, kVisits = 20;
constexpr int kOpening = 120, kVisit = 300;  // frames

// Fills the friends list by adding the neighbours several times.
void MakeFriends(server::Player& player) {
  // Goes round the neighbours until there are 50 entries: with 12 of them, entry 12 is the first
  // one again. There must be at least one, or the remainder would divide by zero.
  const auto neighbours = player.tables.neighbours.List().Elements();
  for (size_t i = 0; i < kFriends; ++i)
    player.friends.Add({._friend_user_id = neighbours[i % neighbours.size()]->_id});
}

void Step(App& app, int frames) {
  for (int frame = 0; frame < frames; ++frame) app.Step();
}

void Visit(App& app) {
  for (int i = 0; i < kVisits; ++i) {
    VisitStranger();
    Step(app, kVisit);
  }
}

int Run(Arguments) {
  WholeGame game([](server::Api& api) { ChangeOnRequest(api.requests(), MakeFriends); }, Screen::kDesign);
  App& app = game.app();

  TheRenderer().is_watched = false;
  // That makes 60 visits before the heap is read, against 20 in the measured series.
  for (int i = 0; i < 3; ++i) Visit(app);  // fills the caches
  const size_t heap = Heap();
  Visit(app);
  fmt::print("visits heap_growth {}\n", static_cast<int64_t>(Heap() - heap));

  api::Send(wire::RequestPuzzleRetire{});
  Step(app, kOpening);
  Open(ShowFriends{});
  Step(app, kVisit);
  const auto open = [](const char* tab) { TheWorld().Find(tab)->Get<Button>()->click(); };
  // Leaves the friends tab, so that the click below has to open it again.
  open("Tab_Request");
  Step(app, kOpening);
  TheRenderer().is_watched = true;
  Step(app, kOpening);
  // The click happens inside the callback for frame 0, so that its cost and what follows from it
  // are counted within the 120 frames.
  const auto frames = FrameTimes(app, kOpening, [&](int frame) {
    if (frame == 0) open("Tab_Friend");
  });
  // The last of the times serves as the longest.
  fmt::print("list longest_ms {:.1f}\n", frames.back());
  return 0;
}

const Entry friends(
    "friends",
    "what 20 visits leave behind, and the longest frame in milliseconds while a list of 50 friends opens",
    Run);

}  // namespace
}  // namespace bench
