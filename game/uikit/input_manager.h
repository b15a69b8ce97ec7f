#pragma once
// The one place that switches the game's buttons off for a while.

#include "state/names.h"

namespace game {

// Blocks that every UIButtonEx obeys unless it is exempt.
class InputManager {
 public:
  static InputManager& Inst();

  // While a request, a scene change or a flow of its own forbids taps: as long as any ButtonsHeld lives.
  bool ButtonExInvalid() const { return holds_ > 0; }

  // For 0.4 seconds after the latest window began to open or close.
  bool ButtonExInvalidByDialogAction() const;
  void SetButtonExInvalidByDialogAction();

  // While a web page is about to open.
  bool ButtonExInvalidByWebViewWait() const { return web_view_wait_; }
  void SetButtonExInvalidByWebViewWait(bool invalid) { web_view_wait_ = invalid; }

 private:
  friend class ButtonsHeld;
  int holds_ = 0;
  bool web_view_wait_ = false;
  double dialog_open_time_ = -1;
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
