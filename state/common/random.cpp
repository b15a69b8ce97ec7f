/*
 * Draws numbers from one shared engine, created and seeded from std::random_device when TheRandom
 * is first called.
 */
#include "state/common/random.h"

namespace state {

Random& TheRandom() {
  static Random random;
  return random;
}

Random::Random() : engine_(std::random_device()()) {}

size_t Random::Below(size_t count) {
  // The distribution includes both ends, hence count - 1.
  return count == 0 ? 0 : std::uniform_int_distribution<size_t>(0, count - 1)(engine_);
}

double Random::Fraction() {
  return std::uniform_real_distribution<double>()(engine_);
}

}  // namespace state
