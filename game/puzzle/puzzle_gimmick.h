#pragma once
// What all gimmicks of the puzzle have in common on the screen.

#include "state/common/timer.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "wire/values.h"

namespace game {

class PuzzleController;

// Held, it stands still with all that moves below it; so do the timers that it steps in its OnFrame.
class PuzzleGimmick : public PuzzleGimmickBase {
 public:
  void GimmickWait(bool on) override;

 protected:
  PuzzleController& game() const;
  // So many seconds, as chance will have it.
  static float AnyTime(float least, float most);
};

}  // namespace game
