#pragma once
// The result of a puzzle game, with the buttons that lead on from there.

#include "game/puzzle/puzzle_result_view.h"

namespace game {

class PuzzleResultController : public Component {
 public:
  // Shows it on the game's own panel, below the menu.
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
