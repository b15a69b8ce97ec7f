#pragma once
// The points for a chain.

#include <cstdint>

#include "state/puzzle/puzzle.h"

namespace state {

// The points for a chain's length alone. `chain` is the number of foods, where a large piece counts as two.
int64_t GetChainBonus(int chain);

// All points for a chain that is taken now, with the current combo and fever. `plus_score` is added by the
// gimmicks that it has reached.
int64_t GetScore(const Puzzle& puzzle, const Pieces& chain, int64_t plus_score);
// The same from plain numbers: `points` is the sum of all pieces. `foods` counts a large piece twice,
// `pieces` once.
int64_t GetScore(int64_t points, int pieces, int64_t plus_score, int foods, int combo, bool is_fever);

}  // namespace state
