#pragma once
// The result of a puzzle game, with the buttons that lead on from there.

#include "game/puzzle/puzzle_result_show.h"

namespace game {

class PuzzleResult : public Component {
 public:
  // Shows it on the game's own panel, below the menu.
  static PuzzleResult& Open(Object& game_panel, state::FinishedPuzzle played);

  HANDLER(OnMap);
  HANDLER(OnRestart);
  HANDLER(OnCafe);

 private:
  Routine Play();
  Routine ShareHighScore();

  state::FinishedPuzzle played_;
  FIELDS(Ref<PuzzleResultShow>, View_);
};

}  // namespace game
