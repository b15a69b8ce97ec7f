#pragma once
// What the rest of the game asks of the tutorial and tells it.

#include <memory>

namespace state {

// One step of a tutorial. Screens know the running one by its class, and clear its flags when the player has
// done what it waits for.
class StepBase {
 public:
  virtual ~StepBase() = default;
};

class TutorialManager {
 public:
  struct Util {
    static bool IsExecuting() { return step_ != nullptr; }
    // The running step if it is one of this class, else null:  Util::Running<CreateDish>()
    template <typename Step>
    static Step* Running() {
      return dynamic_cast<Step*>(step_.get());
    }
    // The step that runs from now on; null for none.
    static void SetStep(std::shared_ptr<StepBase> step) { step_ = std::move(step); }

    // A step waits for the player while the stopper is set; the awaited screen or action clears it.
    static void SetStopper(bool on) { stopper_ = on; }
    static bool IsStopperEnable() { return stopper_; }
    // Stoves, counters and staff hear no taps: the player is still being told something.
    static bool IsCafeHeld() { return IsExecuting() && !stopper_; }
    // Lets buttons work that a tutorial holds otherwise.
    static void SetButtonExEnable(bool on) { button_ex_enable_ = on; }
    static bool IsButtonExEnable() { return button_ex_enable_; }
    // Hides the tutorial's message and touch panel while a system dialog is up.
    static void SetMaskCancel(bool canceled) { mask_cancel_ = canceled; }
    static bool IsMaskCancel() { return mask_cancel_; }

   private:
    inline static std::shared_ptr<StepBase> step_;
    inline static bool stopper_ = false, button_ex_enable_ = false, mask_cancel_ = false;
  };
};

}  // namespace state
