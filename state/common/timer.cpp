#include "state/common/timer.h"

#include "engine/object/clock.h"

namespace state {

bool Timer::Tick() {
  if (!running_ || waiting_) return false;
  elapsed_ += engine::TheClock().Delta();
  running_ = elapsed_ < interval_;
  return !running_;
}

CoroutineTimer::CoroutineTimer() : start_(engine::TheClock().RealTime()) {}

CoroutineTimer::Pause CoroutineTimer::FrameStop() {
  constexpr double kBudget = 0.010;
  Pause pause{{}, this};
  pause.ready = engine::TheClock().RealTime() - start_ < kBudget;
  return pause;
}

}  // namespace state
