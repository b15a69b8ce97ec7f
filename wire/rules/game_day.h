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

}  // namespace wire::rules
