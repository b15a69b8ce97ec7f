#pragma once
// The game's one source of chance.

#include <cstddef>
#include <cstdint>
#include <random>

namespace state {

// Seeded by the clock; tests seed it themselves. Main thread only.
class Random {
 public:
  static Random& Inst();

  void Seed(uint32_t seed) { engine_.seed(seed); }
  // A whole number from 0 to count - 1, each as likely; 0 for a count of 0.
  size_t Below(size_t count);
  // From 0 up to, but not, 1.
  double Fraction();

 private:
  Random();

  std::mt19937 engine_;
};

}  // namespace state
