#pragma once
// The result of a game of the puzzle, and the ways on from there.

#include "game/puzzle/puzzle_result_view.h"

namespace game {

class PuzzleResultController : public Component {
 public:
  static void Describe(Description& d);
  // Shows it on the game's own panel, under the menu's awning.
  static PuzzleResultController& Open(Object& game_panel, PuzzleResultModel played);

  void OnStageSelectClick();
  void OnRestartClick();
  void OnCafeClick();

 private:
  Routine Play();
  Routine ShareHighScore();

  PuzzleResultModel played_;
  Ref<PuzzleResultView> View_;
};

}  // namespace game
