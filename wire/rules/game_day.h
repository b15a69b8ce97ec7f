#pragma once
// Game days, which begin at five in the morning.

#include "base/ticks.h"
#include "wire/values.h"

namespace wire::rules {

// The beginning of the game day that contains `time`. Two times are on the same day if this is equal.
constexpr base::DateTime GameDay(base::DateTime time) {
  using values::Time;
  return (time - Time::Dateline).Midnight() + Time::Dateline;
}

// True if a new day has begun since `last`. Setting the clock back doesn't begin one.
constexpr bool IsNewDay(base::DateTime last, base::DateTime now) {
  return GameDay(last) < GameDay(now);
}

// The same for weeks, which begin on Monday.
constexpr bool IsNewWeek(base::DateTime last, base::DateTime now) {
  constexpr int64_t kWeek = 7 * 86'400 * base::Duration::kPerSecond;  // the calendar begins on a Monday
  return GameDay(last).ticks / kWeek < GameDay(now).ticks / kWeek;
}

}  // namespace wire::rules
