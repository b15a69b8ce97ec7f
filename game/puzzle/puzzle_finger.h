#pragma once
// The finger that draws chains.

#include <optional>

#include "engine/object/geometry.h"
#include "game/names.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

class PuzzleBoard;

// Follows the finger that came down last. While it draws, all others are ignored: a thumb may hold the phone.
// Touches that began on a button are ignored, too.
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
