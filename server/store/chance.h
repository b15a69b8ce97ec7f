#pragma once
// The server's one source of chance: who comes, what a draw brings, how somebody feels. A request finds it as
// `player.chance`. After Set the same things happen in the same order, so tests and replays foresee them;
// what nobody may ever foresee (tokens, codes) comes from server/secrets.h instead.

#include <cstdint>
#include <random>
#include <span>
#include <utility>
#include <vector>

#include "base/ticks.h"

namespace server {

class Chance {
 public:
  // Begins anywhere.
  Chance() : source_(std::random_device()()) {}

  // Begins where this number says.
  void Set(uint64_t seed) { source_.seed(seed); }

  // A whole number from `least` to `most`, which may come too. Each is as likely as any other.
  int32_t Draw(int32_t least, int32_t most);
  // From half to one and a half of a usual time, in whole seconds.
  base::Span Around(base::Span usual);
  // The place of one of the weights. One that is twice as heavy comes twice as often, one of 0 never; their
  // sum must be above 0.
  size_t Weigh(std::span<const int32_t> weights);

  // One of several; there must be one.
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
