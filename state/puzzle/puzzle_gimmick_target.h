#pragma once
// Which piece of the board a gimmick marks next.

#include "state/puzzle/puzzle_model.h"

namespace state {

// A random piece that isn't marked yet; null if there is none.
Piece DrawFireTarget(const PuzzleModel& model);      // most often a bomb, then a large piece
Piece DrawFoodBombTarget(const PuzzleModel& model);  // seldom a large piece, never a bomb

}  // namespace state
