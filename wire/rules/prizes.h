#pragma once
// What a game of the puzzle brings.

#include <cstdint>
#include <span>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Stage;
struct StageScore;
struct Vege;
}  // namespace wire

namespace wire::rules {

// The row of the rank that a score reaches. `ranks` are those of one place, the lowest first; null without
// any.
const StageScore* RankOf(std::span<const StageScore* const> ranks, int64_t score);
// Where a score stands among them: 2.4 has reached the third rank and is 40 % of the way to the fourth. At
// the highest one it is their number.
float RankShare(std::span<const StageScore* const> ranks, int64_t score);

// How many foods each kind of piece brings at a rank, in the order of the place.
struct Prize {
  Id<Vege> piece;
  int32_t count;

  bool operator==(const Prize&) const = default;
};
std::vector<Prize> PrizesAt(const StageScore& rank, const Stage& stage);

// Whether a game there ends after so many chains, and not after so many seconds.
bool CountsChains(const Stage& stage);

}  // namespace wire::rules
