#pragma once
// A day of the game begins at five in the morning.

#include "base/ticks.h"
#include "wire/values.h"

namespace wire::rules {

// When the game day began in which `time` lies. Two times are of one day if this is the same for both.
constexpr base::DateTime GameDay(base::DateTime time) {
  using ValueDefine::KelvraTime;
  return (time - KelvraTime::Dateline).Midnight() + KelvraTime::Dateline;
}

// Whether a new day has begun since `last`. Whoever sets the clock back doesn't begin one.
constexpr bool IsNewDay(base::DateTime last, base::DateTime now) {
  return GameDay(last) < GameDay(now);
}

}  // namespace wire::rules
