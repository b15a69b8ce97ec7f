#pragma once
// The server's random numbers: for visits, draws and moods. In a request, use `player.chance`. After Set the
// results are reproducible, for tests and replays. For everything that must be unpredictable (tokens, codes),
// use server/store/secrets.h.

#include <cstdint>
#include <random>
#include <span>
#include <utility>
#include <vector>

#include "base/ticks.h"

namespace server {

class Chance {
 public:
  // Starts with a random seed.
  Chance() : source_(std::random_device()()) {}

  // Sets the seed.
  void Set(uint64_t seed) { source_.seed(seed); }

  // An integer from `least` to `most`, both included, with equal probability.
  int32_t Draw(int32_t least, int32_t most);
  // A random time between half and one and a half of `usual`, in whole seconds.
  base::Duration Around(base::Duration usual);
  // Returns the index of one of the weights, with a probability proportional to it. Their sum must be above
  // 0.
  size_t Weigh(std::span<const int32_t> weights);

  // One of several things; there must be at least one.
  template <typename Thing>
  const Thing& Pick(const std::vector<Thing>& things) {
    return things[Below(things.size())];
  }
  template <typename Thing>
  void Shuffle(std::vector<Thing>& things) {
    for (size_t i = things.size(); i > 1; --i) std::swap(things[i - 1], things[Below(i)]);
  }

 private:
  uint64_t Below(uint64_t count);

  std::mt19937_64 source_;
};

}  // namespace server
