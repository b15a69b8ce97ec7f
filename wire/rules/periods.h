#pragma once
// How long things are open.

#include "base/ticks.h"

namespace wire::rules {

// Both ends belong to it. One that ends at the smallest date never ends.
struct Period {
  base::DateTime start, end;

  constexpr bool Holds(base::DateTime time) const {
    return start <= time && (end == base::DateTime::Min() || time <= end);
  }
};

// A period of the year 1 comes every year: this is its run at `now`, or else the next one. Others come once.
Period RunAt(const Period& period, base::DateTime now);

// Whether players are told when it ends. What ends later than in sixty days is as good as for ever.
constexpr bool IsEndTold(base::DateTime end, base::DateTime now) {
  return end >= now && end <= now + base::Span::WholeSeconds(60 * 86'400);
}

}  // namespace wire::rules
