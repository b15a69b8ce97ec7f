#pragma once
// The game's only random number generator.

#include <cstddef>
#include <cstdint>
#include <random>

namespace state {

// Seeded by the clock; tests seed it themselves. Main thread only.
class Random {
 public:
  void Seed(uint32_t seed) { engine_.seed(seed); }
  // A random integer from 0 to count - 1; 0 if count is 0.
  size_t Below(size_t count);
  // A random number in [0, 1).
  double Fraction();

 private:
  friend Random& TheRandom();

  Random();

  std::mt19937 engine_;
};

Random& TheRandom();

}  // namespace state
