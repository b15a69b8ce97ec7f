#pragma once
// The result of a game of the puzzle, and the ways on from there.

#include "game/puzzle/puzzle_result_view.h"

namespace game {

class PuzzleResultController : public Component {
 public:
  // Shows it on the game's own panel, under the menu's awning.
  static PuzzleResultController& Open(Object& game_panel, state::PuzzleResultModel played);

  HANDLER(OnStageSelectClick);
  HANDLER(OnRestartClick);
  HANDLER(OnCafeClick);

 private:
  Routine Play();
  Routine ShareHighScore();

  state::PuzzleResultModel played_;
  FIELDS(Ref<PuzzleResultView>, View_);
};

}  // namespace game
