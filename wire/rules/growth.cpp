/*
 * Interpolates between a minimum and a maximum by level, and makes the specialty bonuses from the
 * result. Both bonus methods go through Value, so an unknown type gives them 0 as well.
 */
#include "wire/rules/growth.h"

#include <cmath>

#include "wire/structures/master_cards.h"
#include "wire/symbols.h"

namespace wire::rules {

int64_t Growth::Value(int64_t min, int64_t max) const {
  const GrowType curve{type};
  if (curve < GrowType::Normal || curve > GrowType::LateBloomer) return 0;
  // Single precision isn't exact at the ends of long ranges.
  if (level <= 1) return min;
  if (level >= final_level) return max;

  const float range = static_cast<float>(max - min);
  // The returns above leave a final level of at least 3 here, so the division is by 2 or more.
  const float steps = static_cast<float>(final_level - 1);
  const float done = static_cast<float>(level - 1) / steps;
  const float left = static_cast<float>(final_level - level) / steps;
  // From 0 to 100, level 2 of 5 has done 1/4 and left 3/4: Normal gives 25, Precocious 50 and
  // LateBloomer 13, as the casts drop fractions.
  switch (curve) {
    case GrowType::Normal:
      return static_cast<int64_t>(static_cast<float>(min) + range * done);
    case GrowType::Precocious:
      return static_cast<int64_t>(static_cast<float>(min) + range * std::sqrt(done));
    case GrowType::LateBloomer:
      return static_cast<int64_t>(static_cast<float>(max) - range * std::sqrt(left));
  }
  return 0;
}

base::Duration Growth::CookingTimeCut(const CardSpecialtyFood& specialty) const {
  const int64_t ticks =
      Value(specialty._cooking_time_short_min.ticks, specialty._cooking_time_short_max.ticks);
  return base::Duration::WholeSeconds(ticks / base::Duration::kPerSecond);
}

int32_t Growth::ExtraDishes(const CardSpecialtyFood& specialty) const {
  return static_cast<int32_t>(Value(specialty._cooking_add_num_min, specialty._cooking_add_num_max));
}

}  // namespace wire::rules
