/*
 * Takes time and date from the system until the first StepBy, and from then on from stored values.
 * Step measures the real time between frames, while StepBy is told it; both advance the scaled
 * time and the frame count.
 */
#include "engine/object/clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>

namespace engine {
namespace {

double SecondsSinceStart() {
  using namespace std::chrono;
  // Counts from the first call, which gets about 0.
  static const steady_clock::time_point start = steady_clock::now();
  return duration<double>(steady_clock::now() - start).count();
}

base::DateTime UtcNow() {
  using namespace std::chrono;
  const int64_t now = duration_cast<nanoseconds>(system_clock::now().time_since_epoch()).count();
  // The rest of the second in units of 100 ns: 250,000,000 ns become 2,500,000.
  return base::DateTime::FromUnix(now / 1'000'000'000) + base::Duration{now % 1'000'000'000 / 100};
}

// How far this machine's local time is ahead of UTC.
base::Duration ZoneAt(base::DateTime utc) {
  const time_t seconds = utc.ToUnix();
  tm local{};
  localtime_r(&seconds, &local);
  return base::Duration::WholeSeconds(local.tm_gmtoff);
}

base::DateTime LocalNow() {
  const base::DateTime now = UtcNow();
  return now + ZoneAt(now);
}

}  // namespace

double Clock::RealTime() const {
  return stepped_ ? stepped_time_ : SecondsSinceStart();
}

base::DateTime Clock::WallClock() const {
  return stepped_ ? stepped_wall_.load() : LocalNow();
}

base::DateTime Clock::Utc() const {
  static const base::Duration zone = ZoneAt(UtcNow());  // a stepped clock stays in one
  return stepped_ ? stepped_wall_.load() - zone : UtcNow();
}

void Clock::Step() {
  const double now = SecondsSinceStart();
  // The first frame has no predecessor and gets 0. A hitch of 3 s counts as 0.1 s.
  delta_ = last_real_ < 0 ? 0.f : static_cast<float>(std::min(now - last_real_, 0.1));
  last_real_ = now;
  time_ += Delta();
  ++frame_;
}

void Clock::StepBy(double seconds) {
  if (!stepped_) {
    // Must be set before `stepped_`: another thread that sees the flag reads this value at once.
    stepped_wall_ = LocalNow();
    stepped_time_ = time_;
    stepped_ = true;
  }
  stepped_time_ += seconds;
  stepped_wall_ = stepped_wall_.load() + base::Duration::Seconds(seconds);
  // Only frame time is capped: StepBy(0.5) moves the wall clock by 0.5 s, but `time_` by 0.1 s at
  // scale 1.
  delta_ = static_cast<float>(std::min(seconds, 0.1));
  time_ += Delta();
  ++frame_;
}

void Clock::SetWallClock(base::DateTime now) {
  stepped_wall_ = now;
}

Clock& TheClock() {
  static Clock clock;
  return clock;
}

}  // namespace engine
