/*
 * Steps the app frame by frame and takes each time up to the moment when a temporary Watch sees
 * the frame drawn, so that presenting it isn't counted.
 */
#include "bench/watch.h"

#include <algorithm>

#include "engine/object/object.h"

namespace bench {

std::vector<double> FrameTimes(engine::App& app, int frames, const std::function<void(int frame)>& prepare) {
  Watch& watch = engine::Object::Make("watch").Add<Watch>();
  std::vector<double> times;
  for (int frame = 0; frame < frames; ++frame) {
    const double start = CpuTime();
    if (prepare) prepare(frame);
    app.Step();
    times.push_back(watch.drawn - start);
  }
  watch.object().DestroyNow();
  std::ranges::sort(times);
  return times;
}

}  // namespace bench
