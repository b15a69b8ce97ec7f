#pragma once
// What becomes of a chain when the finger lets go: it is taken, it explodes, or nothing happens.

#include "state/puzzle/puzzle_model.h"

namespace state {

// Whether a piece would be gone after so many more hits, by a bomb or by a chain.
bool CanRemove(const PuzzlePiece& food, bool is_by_bomb, int hits);

// What one hit takes around a piece, as far as this share of both their sizes; a bomb also reaches what only
// bombs can take. Never the chain.
Pieces GetBlastTargets(const PuzzleModel& model, const PuzzlePiece& around, float distance);
// All pieces but bombs whose edge lies nearer to a place than that, in units.
Pieces GetPiecesNear(const PuzzleModel& model, engine::Vec2 place, float distance);

// False if it can't grow: it is a large one, or a bomb.
bool MakeLarge(PuzzlePiece& food);

// How a finger lets the chain go.
struct LetGo {
  bool is_on_last = true;  // it is still on the last piece: a bomb that was tapped goes off
  int shortest = PuzzleDefine::kShortestChain;  // a chain of fewer pieces is forgotten
  PuzzleDefine::Pace pace = PuzzleDefine::Pace::Normal;
};

// What a chain came to.
struct Taken {
  int pieces = 0;          // none: all of them stay
  int count = 0;           // the foods they count for
  Piece last;              // where the chain ended
  bool has_blast = false;  // something exploded
  Pieces grown;            // what a long chain has made large
};

// Ends the chain. What is taken waits in PuzzleModel::leaving, its points are in the score. Pieces that stand
// more than one hit leave the chain and keep the dent. Marked pieces explode on the way.
Taken EndChain(PuzzleModel& model, const LetGo& how = {});

}  // namespace state
