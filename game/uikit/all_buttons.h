#pragma once
// Disables the game's buttons for a while.

#include "game/uikit/counting_lock.h"

namespace game {

// The game's buttons are disabled while one of these exists: during a request, a change of scenes, or a
// screen's own routine.
struct ButtonsHeld : Holder<ButtonsHeld> {};

// Tells when every GameButton must ignore taps, unless its layout exempts it.
class AllButtons {
 public:
  // While any ButtonsHeld exists or a window moves; both end by themselves.
  bool AreButtonsStill() const { return ButtonsHeld::Exists() || IsWindowMoving(); }

  // For 0.4 seconds after the last window began to open or close.
  bool IsWindowMoving() const;
  void WindowMoves();

 private:
  double window_moved_ = -1;
};

AllButtons& TheButtons();

}  // namespace game
