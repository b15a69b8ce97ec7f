#pragma once
// The prizes of a puzzle game.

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

// The row of the rank reached by a score. `ranks` are those of one stage, lowest first. Returns null if there
// are none.
const StageScore* RankOf(std::span<const StageScore* const> ranks, int64_t score);
// The position of a score among the ranks: 2.4 means the third rank and 40 % of the way to the fourth. The
// highest rank returns the number of ranks.
float RankShare(std::span<const StageScore* const> ranks, int64_t score);

// The number of foods for each kind of piece at a rank, in the order of the stage.
struct Prize {
  Id<Vege> piece;
  int32_t count;

  bool operator==(const Prize&) const = default;
};
std::vector<Prize> PrizesAt(const StageScore& rank, const Stage& stage);

// True if a game there ends after a number of chains instead of seconds.
bool CountsChains(const Stage& stage);

}  // namespace wire::rules
