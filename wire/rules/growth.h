#pragma once
// How a card's values rise with its level.

#include <cstdint>

#include "base/ticks.h"

namespace wire {
struct CardSpecialtyFood;
}

namespace wire::rules {

struct Growth {
  int32_t type = 0;         // GrowType
  int32_t level = 1;        // from 1
  int32_t final_level = 1;  // the highest level after all limit breaks

  // The current value, between `min` at level 1 and `max` at the final level. Returns 0 for an unknown type.
  int64_t Value(int64_t min, int64_t max) const;

  // The bonus of a specialty for one cooking of a dish that contains its food, in whole seconds and dishes.
  base::Duration CookingTimeCut(const CardSpecialtyFood& specialty) const;
  int32_t ExtraDishes(const CardSpecialtyFood& specialty) const;
};

}  // namespace wire::rules
