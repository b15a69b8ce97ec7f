#pragma once
// What a chain is worth.

#include "state/puzzle/puzzle_model.h"

namespace state {

// Points for the length of a chain alone: for how many foods it counts, where a large piece is two.
int64_t GetChainBonus(int chain);

// All that a chain brings when it is taken now, as a part of the present combo and fever. `plus_score`: what
// the gimmicks that it has met add.
int64_t GetScore(const PuzzleModel& model, const Pieces& chain, int64_t plus_score);
// The same from plain numbers: the points of each piece added up, how many pieces, for how many foods they
// count.
int64_t GetScore(int64_t points, int pieces, int64_t plus_score, int chain, int combo, bool is_fever);

}  // namespace state
