#pragma once
// What a frame costs.

#include <malloc.h>

#include <cstdlib>
#include <ctime>
#include <functional>
#include <vector>

#include "engine/app/app.h"
#include "engine/object/component.h"

namespace bench {

// What this thread has worked, in milliseconds.
inline double Worked() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// From now on the graphics card's part costs nothing. Where there is none the processor does it, and what it
// spends on that would be taken for the game's own. Before the window opens; no pictures can be taken then.
inline void ForgetTheCard() {
  setenv("GALLIUM_NOOP", "1", 1);
}

// From now on the plainest way of drawing is taken, for who counts memory: the library that stands in for a
// card takes and gives back 30 MB as it likes. Before the window opens.
inline void DrawPlainly() {
  setenv("SDL_RENDER_DRIVER", "software", 1);
}

// Large blocks stand in the heap or beside it, as malloc likes: both count.
inline size_t Heap() {
  const auto info = mallinfo2();
  return info.uordblks + info.hblkhd;
}

// Knows when a frame is drawn, but not yet shown.
class Watch : public engine::Component {
 public:
  double drawn = 0;

  void OnStart() override { Start(Look()); }

 private:
  engine::Routine Look() {
    for (;;) {
      co_await engine::EndOfFrame();
      drawn = Worked();
    }
  }
};

// So many frames, the quickest first, in milliseconds of this thread until all is drawn. `prepare` begins
// each of them.
std::vector<double> FrameTimes(engine::App& app, int frames,
                               const std::function<void(int frame)>& prepare = {});

}  // namespace bench
