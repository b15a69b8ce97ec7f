#pragma once
// Timers that their owner steps once a frame.

#include "engine/routine/routine.h"

namespace state {

// Fires once for each Set. It holds only four values, so an owner may have hundreds.
class Timer {
 public:
  Timer() = default;
  explicit Timer(float seconds) { Set(seconds); }

  // Restarts it; 0 stops it.
  void Set(float seconds) {
    interval_ = seconds;
    elapsed_ = 0;
    running_ = seconds != 0;
  }
  // Starts the same interval again. False if none was set.
  bool Restart() {
    if (interval_ == 0) return false;
    Set(interval_);
    return true;
  }
  void Reset() { Set(0); }
  // Pauses or resumes it. Set and Reset don't change that.
  void SetPaused(bool on) { is_paused_ = on; }

  // Adds the frame's game time. True in the frame in which the interval ends.
  bool Tick();

  float Interval() const { return interval_; }
  float Elapsed() const { return elapsed_; }
  bool IsRunning() const { return running_; }

 private:
  float interval_ = 0;
  float elapsed_ = 0;
  bool running_ = false;
  bool is_paused_ = false;
};

// Spreads long work over frames, 10 ms in each:
//   FrameBudget budget;
//   for (auto& item : items) {
//     Build(item);
//     co_await budget.Pause();  // goes on at once, or in the next frame if this one is used up
//   }
class FrameBudget {
 public:
  struct Turn : engine::WaitFor {
    FrameBudget* budget;
    void await_resume() const {
      if (!ready) *budget = FrameBudget();
    }
  };

  FrameBudget();
  Turn Pause();

 private:
  double start_;
};

}  // namespace state
