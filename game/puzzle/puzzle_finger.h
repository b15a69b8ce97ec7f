#pragma once
// The finger that draws chains.

#include <optional>

#include "engine/object/matrix.h"
#include "game/names.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

class PuzzleBoard;

// Follows the finger that came down last, and no other while that draws: a thumb that only holds the phone is
// in nobody's way. One that began on a button belongs to the button.
class PuzzleFinger {
 public:
  // Once a frame, also while the board takes no touches: a finger that waits for the start isn't forgotten.
  void Step(PuzzleBoard& board);

 private:
  void Touch(PuzzleBoard& board, const state::Piece& food);
  void Drag(PuzzleBoard& board, const state::Piece& food);
  void Release(PuzzleBoard& board);

  std::optional<int> finger_;
  Vec2 place_;  // on the board, where it was last
};

}  // namespace game
