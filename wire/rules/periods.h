#pragma once
// How long things are open that end one day.

#include "base/ticks.h"

namespace wire::rules {

// Whether players are told when it ends. What ends later than in sixty days is as good as for ever.
constexpr bool IsEndTold(base::DateTime end, base::DateTime now) {
  return end >= now && end <= now + base::Span::WholeSeconds(60 * 86'400);
}

}  // namespace wire::rules
