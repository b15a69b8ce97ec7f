#pragma once
// What the rest of the game asks of the tutorials and tells them.

#include <memory>

namespace state {

// One step of a tutorial. Screens know the running one by its class; those that do are in tutorial_steps.h.
class TutorialStep {
 public:
  virtual ~TutorialStep() = default;
};

class TutorialManager {
 public:
  static bool IsRunning() { return step_ != nullptr; }
  // The running step if it is one of this class, else null:  TutorialManager::Running<CreateDishStep>()
  template <typename Step>
  static Step* Running() {
    return dynamic_cast<Step*>(step_.get());
  }
  // The step that runs from now on; null for none.
  static void SetStep(std::shared_ptr<TutorialStep> step) { step_ = std::move(step); }

  // A step waits until the player has come to a screen, or has done something there. Whatever a step may wait
  // for ends the wait, whether or not one does.
  static void BeginWait() { is_waiting_ = true; }
  static void EndWait() { is_waiting_ = false; }
  static bool IsWaiting() { return is_waiting_; }
  // Stoves, counters and staff hear no taps: the player is still being told something.
  static bool IsCafeHeld() { return IsRunning() && !IsWaiting(); }

  // Until the first tutorial is over, and while another one runs, buttons work only when they are free. Those
  // with tutorial="yes" in their layout always do.
  static void FreeButtons() { are_buttons_free_ = true; }
  static void HoldButtons() { are_buttons_free_ = false; }
  static bool AreButtonsFree() { return are_buttons_free_; }

  // A window of the system stands over the tutorial, which hides its message and lets all touches through.
  static void SetCovered(bool on) { is_covered_ = on; }
  static bool IsCovered() { return is_covered_; }

 private:
  inline static std::shared_ptr<TutorialStep> step_;
  inline static bool is_waiting_ = false, are_buttons_free_ = false, is_covered_ = false;
};

}  // namespace state
