#pragma once
// The bonuses after time-up.

#include <cstdint>

#include "state/puzzle/puzzle.h"

namespace state {

// The main foods on the board that the partner wins: the same share of them as the skill's gauge is full, but
// at least one. None if the gauge is empty.
Pieces GetPartnerBonus(const Puzzle& puzzle);
// The points that an item adds to a score; 0 if there is no such item.
int64_t GetItemBonus(const Puzzle& puzzle, int64_t score);

// Estimates the score after all bonuses. The exact one depends on the pieces that fall meanwhile.
int64_t EstimateFinalScore(const Puzzle& puzzle);
// Whether a few more seconds may lead to the next rank: it is near, but the bonuses won't reach it.
bool IsMoreTimeWorthwhile(const Puzzle& puzzle);

}  // namespace state
