/*
 * Opens a window and closes it again, over and over, to find its longest opening frame and the
 * memory that 20 visits leave behind.
 */
#include "bench/pages.h"

#include <fmt/format.h>

#include <cstdint>

#include "bench/watch.h"
#include "engine/app/input.h"
#include "game/uikit/windows/window_panel.h"

namespace bench {

using namespace game;

namespace {

constexpr int kOpening = 40, kTimes = 20;

// Returns the longest frame while it opens.
double Visit(App& app, const Page& page) {
  const double longest = FrameTimes(app, kOpening, [&](int frame) {
                           if (frame == 0) page.open();
                         }).back();
  // Each press of Back gets 40 frames to take effect before the windows are counted again.
  while (WindowPanel::OpenCount() > 0) {
    TheInput().Feed(Typed{.key = Key::Back});
    FrameTimes(app, kOpening);
  }
  return longest;
}

}  // namespace

void MeasurePages(App& app, std::span<const Page> pages) {
  for (const Page& page : pages) {
    Visit(app, page);  // loads files from the disk
    const double longest = Visit(app, page);
    for (int i = 0; i < kTimes; ++i) Visit(app, page);  // fills the caches
    const size_t heap = Heap();
    for (int i = 0; i < kTimes; ++i) Visit(app, page);
    // The sizes are unsigned, so the cast lets a heap that has shrunk print as a negative number.
    fmt::print("{:<8} longest_ms {:.1f}  heap_growth {}\n", page.name, longest,
               static_cast<int64_t>(Heap() - heap));
    std::fflush(stdout);
  }
}

}  // namespace bench
