#include "state/common/timer.h"

#include "engine/object/clock.h"

namespace game {

bool Timer::Tick() {
  if (!running_ || waiting_) return false;
  elapsed_ += TheClock().Delta();
  running_ = elapsed_ < interval_;
  return !running_;
}

CoroutineTimer::CoroutineTimer() : start_(TheClock().RealTime()) {}

CoroutineTimer::Pause CoroutineTimer::FrameStop() {
  constexpr double kBudget = 0.010;
  Pause pause{{}, this};
  pause.ready = TheClock().RealTime() - start_ < kBudget;
  return pause;
}

}  // namespace game
