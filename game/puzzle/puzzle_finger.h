#pragma once
// The finger that draws chains.

#include <optional>

#include "engine/object/matrix.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

class PuzzleController;

// Follows the finger that came down last, and no other while that draws: a thumb that only holds the phone is
// in nobody's way. One that began on a button belongs to the button.
class PuzzleFinger {
 public:
  // Once a frame, also while the board takes no touches: a finger that waits for the start isn't forgotten.
  void Step(PuzzleController& game);

 private:
  void Touch(PuzzleController& game, const Piece& food);
  void Drag(PuzzleController& game, const Piece& food);
  void Release(PuzzleController& game);

  std::optional<int> finger_;
  Vec2 place_;  // on the board, where it was last
};

}  // namespace game
