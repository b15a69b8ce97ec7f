#pragma once
// The one place that switches the game's buttons off for a while.

#include "game/names.h"

namespace game {

// Blocks that every UIButtonEx obeys unless it is exempt. Each is a plain flag, not a count: the last call
// wins.
class InputManager {
 public:
  static InputManager& Inst();

  // While a request, a scene change or a flow of its own forbids taps.
  bool ButtonExInvalid() const { return invalid_; }
  void SetButtonExInvalid(bool invalid) { invalid_ = invalid; }

  // For 0.4 seconds after the latest window began to open or close.
  bool ButtonExInvalidByDialogAction() const;
  void SetButtonExInvalidByDialogAction();

  // While a web page is about to open.
  bool ButtonExInvalidByWebViewWait() const { return web_view_wait_; }
  void SetButtonExInvalidByWebViewWait(bool invalid) { web_view_wait_ = invalid; }

 private:
  bool invalid_ = false;
  bool web_view_wait_ = false;
  double dialog_open_time_ = -1;
};

}  // namespace game
