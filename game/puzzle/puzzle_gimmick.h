#pragma once
// What all gimmicks of the puzzle have in common on the screen.

#include "game/names.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "wire/values.h"

namespace game {

class PuzzleBoard;

// Held, it stands still with all that moves below it; so do the timers that it steps in its OnFrame.
class PuzzleGimmick : public state::PuzzleGimmickBase {
 public:
  void GimmickWait(bool on) override;

 protected:
  PuzzleBoard& board() const;
  // So many seconds, as chance will have it.
  static float AnyTime(float least, float most);
};

}  // namespace game
