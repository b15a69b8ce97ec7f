#pragma once
// Hearts, which are spent on puzzles and recover over time.

#include <algorithm>
#include <cstdint>

#include "base/ticks.h"
#include "wire/values.h"

namespace wire::rules {

// The current number of hearts, given their number at the last recovery. More than five don't change.
constexpr int32_t HeartsNow(int32_t hearts, base::DateTime last_recovery, base::DateTime now) {
  using values::Puzzle;
  if (hearts >= Puzzle::StaminaMax || now < last_recovery) return hearts;
  const int64_t back = (now - last_recovery).ticks / Puzzle::RecoverTimePerStamina.ticks;
  return static_cast<int32_t>(std::min<int64_t>(hearts + back, Puzzle::StaminaMax));
}

}  // namespace wire::rules
