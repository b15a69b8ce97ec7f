#pragma once
// Disables the game's buttons for a while.

#include "game/names.h"

namespace game {

// Tells when every GameButton must ignore taps, unless its layout exempts it.
class AllButtons {
 public:
  // True for any of the reasons below. They all end by themselves.
  bool AreButtonsStill() const { return AreButtonsHeld() || IsWindowMoving(); }

  // While any ButtonsHeld exists: during a request, a change of scenes, or a screen's own routine.
  bool AreButtonsHeld() const { return holds_ > 0; }

  // For 0.4 seconds after the last window began to open or close.
  bool IsWindowMoving() const;
  void WindowMoves();

 private:
  friend class ButtonsHeld;
  int holds_ = 0;
  double window_moved_ = -1;
};

AllButtons& TheButtons();

// Disables the game's buttons while it exists. Keep it in a routine, or as a member of what covers the
// screen.
class ButtonsHeld {
 public:
  ButtonsHeld() { ++TheButtons().holds_; }
  ~ButtonsHeld() { --TheButtons().holds_; }
  ButtonsHeld(const ButtonsHeld&) = delete;
  ButtonsHeld& operator=(const ButtonsHeld&) = delete;
};

}  // namespace game
