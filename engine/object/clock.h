#pragma once
// The program's clock.

#include <atomic>
#include <cstdint>

#include "base/ticks.h"

namespace engine {

// Time as the game sees it, updated by the frame loop. Offscreen and in tests everything here, including the
// wall clock, advances by exactly 1/60 s per frame. Main thread only, except WallClock and Utc, which a
// test's server also uses.
class Clock {
 public:
  // Seconds since the last frame, at most 0.1, multiplied by the scale.
  float Delta() const { return delta_ * scale_; }
  // The same without the scale.
  float UnscaledDelta() const { return delta_; }
  // Seconds of scaled frame time since the start.
  double Time() const { return time_; }
  // Real seconds since the start; advances during a frame, too. For limiting the time spent on work.
  double RealTime() const;
  // Local date and time. It jumps with daylight saving time and on journeys.
  base::DateTime WallClock() const;
  // The same in UTC, which never jumps. Use it to measure durations.
  base::DateTime Utc() const;
  int64_t Frame() const { return frame_; }

  // 0 stops scaled time, 1 is normal speed.
  float Scale() const { return scale_; }
  void SetScale(float scale) { scale_ = scale; }

  // Begins the next frame with the real time that has passed.
  void Step();
  // Begins the next frame `seconds` later. From the first call on, all values follow these steps only.
  void StepBy(double seconds);
  // Sets the wall clock; only after StepBy.
  void SetWallClock(base::DateTime now);

 private:
  std::atomic<bool> stepped_ = false;
  float delta_ = 0;
  float scale_ = 1;
  double time_ = 0;
  double stepped_time_ = 0;
  double last_real_ = -1;
  std::atomic<base::DateTime> stepped_wall_ = base::DateTime();
  int64_t frame_ = 0;
};

// The program's clock.
Clock& TheClock();

}  // namespace engine
