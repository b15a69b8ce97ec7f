/*
 * Turns raw 64-bit random numbers into integers in a range, times and weighted choices, all by way
 * of Below, which throws if there is nothing to choose from.
 */
#include "server/store/chance.h"

#include <limits>
#include <stdexcept>

namespace server {

// std::uniform_int_distribution gives different results in different libraries.
uint64_t Chance::Below(uint64_t count) {
  if (count == 0) throw std::logic_error("nothing to draw from");
  constexpr uint64_t kMost = std::numeric_limits<uint64_t>::max();
  const uint64_t even = kMost - kMost % count;  // above it, small numbers would be more likely
  uint64_t drawn = source_();
  while (drawn >= even) drawn = source_();
  return drawn % count;
}

int32_t Chance::Draw(int32_t least, int32_t most) {
  // Counts in 64 bits, because `most - least + 1` can exceed an int32_t.
  return static_cast<int32_t>(least + static_cast<int64_t>(Below(int64_t{most} - least + 1)));
}

base::Duration Chance::Around(base::Duration usual) {
  const auto seconds = static_cast<int32_t>(usual.TotalSeconds());
  return base::Duration::WholeSeconds(Draw(seconds / 2, seconds + seconds / 2));
}

size_t Chance::Weigh(std::span<const int32_t> weights) {
  uint64_t sum = 0;
  for (const int32_t weight : weights) sum += weight;
  uint64_t drawn = Below(sum);
  // With weights 2, 0, 3 and 3 drawn, it passes the 2 (1 is left) and the 0, and stops at index 2.
  // A weight of 0 is never chosen.
  size_t place = 0;
  while (drawn >= static_cast<uint64_t>(weights[place])) drawn -= weights[place++];
  return place;
}

}  // namespace server
