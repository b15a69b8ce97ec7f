#pragma once
// The one clock of the program.

#include <atomic>

#include "base/ticks.h"

namespace engine {

// Time as the game sees it. The frame loop steps it; offscreen and in tests every reading, the wall clock
// included, advances by exactly 1/60 s a frame. Main thread only, but for WallClock and Utc: a test's server
// lives by them, too.
class Clock {
 public:
  // Seconds since the last frame, at most 0.1, times the scale.
  float Delta() const { return delta_ * scale_; }
  // The same without the scale.
  float UnscaledDelta() const { return delta_; }
  // Seconds of scaled frame time since the start.
  double Time() const { return time_; }
  // Seconds since the start as the world counts them, also inside a frame. For budgets of work.
  double RealTime() const;
  // Date and time of the place where the player is. They jump when summer begins, and on journeys.
  base::DateTime WallClock() const;
  // The same for Greenwich, where nothing jumps; for whatever is counted.
  base::DateTime Utc() const;
  int64_t Frame() const { return frame_; }

  // 0 stops scaled time, 1 is as usual.
  float Scale() const { return scale_; }
  void SetScale(float scale) { scale_ = scale; }

  // Begins the next frame with the time that really passed.
  void Step();
  // Begins the next frame `seconds` later. After the first call every reading follows these steps alone.
  void StepBy(double seconds);
  // Where the stepped wall clock stands; only after StepBy.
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
