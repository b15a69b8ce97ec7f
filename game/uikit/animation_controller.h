#pragma once
// Effects that play by themselves and then disappear.

#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/ui/animator.h"
#include "game/names.h"

namespace game {

// Plays the animators of its layout one after the other, and fires the layout's events in between. It starts
// by itself. At the end it removes itself or its whole object, stops, or starts again, as the layout says.
class AnimationController : public Component {
 public:
  // --- the animator that plays now; without one these do nothing ---
  // Jumps to a state, at a share of its length, 0 to 1.
  void SetPlay(std::string_view state, float share = 0);
  // Sets a number or a flag; without a value, a trigger.
  void SetParameter(std::string_view name, std::variant<std::monostate, bool, int, float> value = {});
  void ResetTrigger(std::string_view name);
  // Pauses or continues it.
  void SetPaused(bool on);

  // Waits until everything has played once, or is no longer visible.
  WaitFor Ended() const;

  void OnLayout() override { Begin(0); }
  void OnFrame(float delta) override;

 private:
  struct AnimationTiming {
    static void Describe(Description& d);

    float StartWait_ = 0;  // seconds
    Ref<Animator> NextAnimator_;
    std::string StartStateName_;    // empty: the animator's current state
    std::string EndAnimationName_;  // the step ends with this state; empty: with any
    Event<> FirstCallback_;         // when the step begins; not for the first step
    Event<> Callback_;              // when the step has ended
  };

  Animator* animator() const {
    return step_ < CallList_.size() ? CallList_[step_].NextAnimator_.get() : nullptr;
  }
  void Begin(size_t step);
  bool HasEnded() const;
  void End();

  FIELDS(std::vector<AnimationTiming>, CallList_);
  FIELDS(bool, IsLoop_) = false;
  FIELDS(bool, IsAnimationEndPassive_) = false;
  FIELDS(bool, SelfObjectDestroy_) = false;
  FIELDS(bool, WhenEndNoDestroy_) = false;

  size_t step_ = 0;
  float wait_ = 0;  // seconds until the step plays
  bool is_playing_ = false, is_paused_ = false, has_ended_ = false;
};

}  // namespace game
