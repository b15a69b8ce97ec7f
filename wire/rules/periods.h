#pragma once
// The periods in which things are available.

#include "base/ticks.h"

namespace wire::rules {

// Includes both ends. An end at the smallest date means that it never ends.
struct Period {
  base::DateTime start, end;

  constexpr bool Holds(base::DateTime time) const {
    return start <= time && (end == base::DateTime::Min() || time <= end);
  }
};

// A period in the year 1 repeats every year; returns the current run, or else the next one. Returns any other
// period unchanged.
Period RunAt(const Period& period, base::DateTime now);

// True if players are told when it ends. An end more than sixty days away isn't shown.
constexpr bool IsEndTold(base::DateTime end, base::DateTime now) {
  return end >= now && end <= now + base::Duration::WholeSeconds(60 * 86'400);
}

}  // namespace wire::rules
