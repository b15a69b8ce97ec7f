/*
 * Timers add up the clock's frame delta, while FrameBudget measures real time.
 */
#include "state/common/timer.h"

#include "engine/object/clock.h"

namespace state {

bool Timer::Tick() {
  if (!running_ || is_paused_) return false;
  elapsed_ += engine::TheClock().Delta();
  // Stopping here makes Tick return true just once; later calls return false until the next Set.
  running_ = elapsed_ < interval_;
  return !running_;
}

FrameBudget::FrameBudget() : start_(engine::TheClock().RealTime()) {}

FrameBudget::Turn FrameBudget::Pause() {
  constexpr double kBudget = 0.010;
  Turn turn{{}, this};
  turn.ready = engine::TheClock().RealTime() - start_ < kBudget;
  return turn;
}

}  // namespace state
