#pragma once
// Measures the cost of frames.

#include <malloc.h>

#include <cstdlib>
#include <ctime>
#include <functional>
#include <vector>

#include "engine/app/app.h"
#include "engine/object/component.h"

namespace bench {

// CPU time of this thread so far, in milliseconds.
inline double CpuTime() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// Skips the work of the graphics card from now on. Without a card the processor does it, and that would count
// as the game's own time. Call it before the window opens; pictures can't be taken then.
inline void SkipGraphicsCard() {
  setenv("GALLIUM_NOOP", "1", 1);
}

// Uses the software renderer from now on, to measure memory: the library that emulates a graphics card
// allocates and frees 30 MB at unpredictable times. Call it before the window opens.
inline void UseSoftwareRenderer() {
  setenv("SDL_RENDER_DRIVER", "software", 1);
}

// malloc puts large blocks outside the heap; counts both.
inline size_t Heap() {
  const auto info = mallinfo2();
  return info.uordblks + info.hblkhd;
}

// Records when a frame is drawn, but not shown yet.
class Watch : public engine::Component {
 public:
  double drawn = 0;

  void OnStart() override { Start(Look()); }

 private:
  engine::Routine Look() {
    for (;;) {
      co_await engine::EndOfFrame();
      drawn = CpuTime();
    }
  }
};

// Measures frames and returns their times, sorted: milliseconds of CPU time of this thread until everything
// is drawn. `prepare` is called at the beginning of each.
std::vector<double> FrameTimes(engine::App& app, int frames,
                               const std::function<void(int frame)>& prepare = {});

}  // namespace bench
