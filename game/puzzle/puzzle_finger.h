#pragma once
// The finger that draws chains.

#include <optional>

#include "engine/object/matrix.h"
#include "game/names.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

class PuzzleBoard;

// Follows the finger that came down last, and no other one while that draws, so that a thumb which only holds
// the phone doesn't interfere. Ignores touches that began on a button.
class PuzzleFinger {
 public:
  // Call it once a frame, even while the board ignores touches, so that a finger may already be down at the
  // start.
  void Step(PuzzleBoard& board);

 private:
  void Touch(PuzzleBoard& board, const state::Piece& food);
  void Drag(PuzzleBoard& board, const state::Piece& food);
  void Release(PuzzleBoard& board);

  std::optional<int> finger_;
  Vec2 place_;  // its last position on the board
};

}  // namespace game
