#pragma once
// Which piece of the board a gimmick marks next.

#include "state/puzzle/puzzle.h"

namespace state {

// A random piece that isn't marked yet; null if there is none.
Piece DrawFireTarget(const Puzzle& puzzle);      // most often a bomb, then a large piece
Piece DrawFoodBombTarget(const Puzzle& puzzle);  // seldom a large piece, never a bomb

}  // namespace state
