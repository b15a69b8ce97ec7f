#pragma once
// The base of all gimmicks on the screen.

#include "game/names.h"
#include "state/common/timer.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace game {

class PuzzleBoard;

// While it is paused, everything that moves below it stops, and so do the timers that it steps in OnFrame.
class PuzzleGimmick : public state::PuzzleGimmickBase {
 public:
  void SetPaused(bool on) override;

 protected:
  PuzzleBoard& board() const;
  // A random number of seconds.
  static float AnyTime(float least, float most);
};

}  // namespace game
