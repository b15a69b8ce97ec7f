#pragma once
// What the rest of the game asks of the tutorial and tells it.

#include "game/names.h"

namespace game {

class TutorialManager {
 public:
  // Flags between a tutorial step and the screens. No tutorial runs yet: nothing sets IsExecuting.
  struct Util {
    static bool IsExecuting() { return executing_; }
    // A step waits for the player while the stopper is set; the awaited screen or action clears it.
    static void SetStopper(bool on) { stopper_ = on; }
    static bool IsStopperEnable() { return stopper_; }
    // Lets buttons work that a tutorial holds otherwise.
    static void SetButtonExEnable(bool on) { button_ex_enable_ = on; }
    static bool IsButtonExEnable() { return button_ex_enable_; }
    // Hides the tutorial's message and touch panel while a system dialog is up.
    static void SetMaskCancel(bool canceled) { mask_cancel_ = canceled; }

   private:
    inline static bool executing_ = false, stopper_ = false, button_ex_enable_ = false, mask_cancel_ = false;
  };
};

}  // namespace game
