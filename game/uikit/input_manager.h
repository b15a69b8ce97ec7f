#pragma once
// The one place that switches the game's buttons off for a while.

#include "game/names.h"

namespace game {

// Says when every UIButtonEx keeps still, unless its layout exempts it.
class InputManager {
 public:
  static InputManager& Inst();

  // For any of the reasons below: something goes on that ends by itself.
  bool AreButtonsStill() const { return AreButtonsHeld() || IsWindowMoving(); }

  // While a request, a scene change or a flow of its own forbids taps: as long as any ButtonsHeld lives.
  bool AreButtonsHeld() const { return holds_ > 0; }

  // For 0.4 seconds after the latest window began to open or close.
  bool IsWindowMoving() const;
  void WindowMoves();

 private:
  friend class ButtonsHeld;
  int holds_ = 0;
  double window_moved_ = -1;
};

// Holds the game's buttons for as long as it lives: in a routine, or as a member of what covers the screen.
class ButtonsHeld {
 public:
  ButtonsHeld() { ++InputManager::Inst().holds_; }
  ~ButtonsHeld() { --InputManager::Inst().holds_; }
  ButtonsHeld(const ButtonsHeld&) = delete;
  ButtonsHeld& operator=(const ButtonsHeld&) = delete;
};

}  // namespace game
