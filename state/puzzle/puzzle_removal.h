#pragma once
// Ending a chain when the finger is lifted: it is taken, it explodes, or nothing happens.

#include "state/puzzle/puzzle.h"

namespace state {

// Whether this many more hits, by a bomb or by a chain, would remove a piece.
bool CanRemove(const PuzzlePiece& food, bool is_by_bomb, int hits);

// The pieces around `around` that one hit removes, without those of the chain. `distance` is the same as in
// AreNeighbours. If `around` is a bomb, this includes pieces that only bombs remove.
Pieces GetBlastTargets(const Puzzle& puzzle, const PuzzlePiece& around, float distance);
// All pieces except bombs whose edge is less than `distance` units from a position.
Pieces GetPiecesNear(const Puzzle& puzzle, engine::Vec2 place, float distance);

// False if it can't grow: it isn't a food, or is already large.
bool MakeLarge(PuzzlePiece& food);

// How the finger released the chain.
struct LetGo {
  bool is_on_last = true;  // the finger still touches the last piece: a tapped bomb explodes
  int shortest = PuzzleRules::kShortestChain;  // shorter chains aren't taken
  PuzzleRules::Pace pace = PuzzleRules::Pace::Normal;
};

// The result of a chain.
struct Taken {
  int pieces = 0;          // 0 if none were taken
  int count = 0;           // the foods they count for
  Piece last;              // where the chain ended
  bool has_blast = false;  // something exploded
  Pieces grown;            // pieces that a long chain has made large
};

// Ends the chain. Taken pieces move to Puzzle::leaving, and their points are added to the score. Pieces that
// need more hits stay on the board, one hit weaker. Marked pieces explode.
Taken EndChain(Puzzle& puzzle, const LetGo& how = {});

}  // namespace state
