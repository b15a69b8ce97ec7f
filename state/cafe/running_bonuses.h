#pragma once
// Bonuses that the café has for a limited time.

#include <vector>

#include "base/ticks.h"
#include "wire/symbols.h"

namespace state {

struct RunningBonus {
  wire::CafeEffectable type;
  base::DateTime end;

  // Time until `end`; never negative.
  base::Duration RestTime() const;
};

// The bonuses that are active now: extra event points first, then uptension.
std::vector<RunningBonus> GetRunningBonuses();

}  // namespace state
