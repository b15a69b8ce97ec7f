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

}  // namespace wire::rules
