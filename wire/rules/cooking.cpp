/*
 * Counts the steps of fixed length that cover a remaining time; items and gems differ in the step
 * and the minimum.
 */
#include "wire/rules/cooking.h"

#include <algorithm>

#include "wire/values.h"

namespace wire::rules {
namespace {

// Ignores fractions of a second.
int32_t TimesBegun(base::Duration whole, base::Duration part) {
  const int64_t seconds = std::max<int64_t>(whole.ticks / base::Duration::kPerSecond, 0);
  const int64_t each = std::max<int64_t>(part.ticks / base::Duration::kPerSecond, 1);
  // Rounds up: 61 seconds in steps of 60 give (61 + 59) / 60 = 2.
  return static_cast<int32_t>((seconds + each - 1) / each);
}

}  // namespace

int32_t ItemsToFinish(base::Duration rest, base::Duration item_time) {
  return std::max(TimesBegun(rest, item_time), 1);
}

int32_t GemsToFinish(base::Duration rest) {
  return TimesBegun(rest, values::Gem::CookingShortTime);
}

}  // namespace wire::rules
