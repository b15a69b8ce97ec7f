#pragma once
// The bonuses after time-up.

#include "state/puzzle/puzzle_model.h"

namespace state {

// The main foods on the board that the partner wins: as large a share of them as her gauge is full, but one
// at least. None if it is empty.
Pieces GetPartnerBonus(const PuzzleModel& model);
// What an item adds to a score. 0 without one.
int64_t GetItemBonus(const PuzzleModel& model, int64_t score);

// About what the score will be after all of them: nobody knows what falls meanwhile.
int64_t EstimateFinalScore(const PuzzleModel& model);
// The next rank is near, but the bonuses won't reach it: a few more seconds may.
bool IsMoreTimeWorthwhile(const PuzzleModel& model);

}  // namespace state
