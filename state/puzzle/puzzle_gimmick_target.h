#pragma once
// Which piece of the board a gimmick marks next.

#include "state/puzzle/puzzle_model.h"

namespace state {

// Chance decides, but not evenly. Pieces that bear a mark already are left alone; null if there is nothing
// else.
Piece DrawFireTarget(const PuzzleModel& model);      // most often a bomb, then a large piece
Piece DrawFoodBombTarget(const PuzzleModel& model);  // seldom a large piece, never a bomb

}  // namespace state
