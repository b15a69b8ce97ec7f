#pragma once
// The interface between the tutorials and the rest of the game.

#include <memory>
#include <utility>

namespace state {

// One step of a tutorial. Screens find out about the running step by its class; the steps that they need are
// in tutorial_steps.h.
class TutorialStep {
 public:
  virtual ~TutorialStep() = default;
};

class Tutorials {
 public:
  static bool IsRunning() { return step_ != nullptr; }
  // The running step if it is one of this class, else null:  Tutorials::Running<CreateDishStep>()
  template <typename Step>
  static Step* Running() {
    return dynamic_cast<Step*>(step_.get());
  }
  // Sets the running step; null for none.
  static void SetStep(std::shared_ptr<TutorialStep> step) { step_ = std::move(step); }

  // A step may wait until the player has reached a screen or done something there. The code of such screens
  // always calls EndWait, even if no step waits.
  static void BeginWait() { is_waiting_ = true; }
  static void EndWait() { is_waiting_ = false; }
  static bool IsWaiting() { return is_waiting_; }
  // Stoves, counters and clerks ignore taps while the tutorial talks to the player.
  static bool IsCafeHeld() { return IsRunning() && !IsWaiting(); }

  // Until the first tutorial is over, and while another one runs, buttons work only between FreeButtons and
  // HoldButtons. Those with tutorial="yes" in their layout always work.
  static void FreeButtons() { are_buttons_free_ = true; }
  static void HoldButtons() { are_buttons_free_ = false; }
  static bool AreButtonsFree() { return are_buttons_free_; }

  // A system window covers the tutorial, which then hides its message and lets all touches through.
  static void SetCovered(bool on) { is_covered_ = on; }
  static bool IsCovered() { return is_covered_; }

 private:
  inline static std::shared_ptr<TutorialStep> step_;
  inline static bool is_waiting_ = false, are_buttons_free_ = false, is_covered_ = false;
};

}  // namespace state
