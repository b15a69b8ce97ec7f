#pragma once
// How a staff card's values rise with its level.

#include <cstdint>

#include "base/ticks.h"

namespace wire {
struct CardSpecialtyFood;
}

namespace wire::rules {

struct Growth {
  int32_t type = 0;         // SymbolDefine::GrowType
  int32_t level = 1;        // from 1
  int32_t final_level = 1;  // the cap once every limit break is done

  // Where a value that goes from `min` at level 1 to `max` at the final level stands now. 0 for an unknown
  // type.
  int64_t Value(int64_t min, int64_t max) const;

  // What a specialty gives to one cooking of a dish that needs its food, in whole seconds and dishes.
  base::Span CookingTimeCut(const CardSpecialtyFood& specialty) const;
  int32_t ExtraDishes(const CardSpecialtyFood& specialty) const;
};

}  // namespace wire::rules
