#pragma once
// Effects that play themselves and go.

#include <variant>

#include "engine/ui/animator.h"
#include "game/names.h"

namespace game {

// Plays the animators of its layout one after the other, and calls what the layout names in between. It
// begins by itself. At the end it removes itself, or its whole object, or keeps still, or begins anew: the
// layout says which.
class AnimationController : public Component {
 public:
  static void Describe(Description& d);

  // --- the animator that plays now; without one these do nothing ---
  // Goes to one of its states, at a share of that state's length, 0 to 1.
  void SetPlay(std::string_view state, float share = 0);
  // Sets one of its numbers or flags, or without a value a trigger.
  void SetParameter(std::string_view name, std::variant<std::monostate, bool, int, float> value = {});
  void ResetTrigger(std::string_view name);
  // Holds it where it is (true), or lets it go on.
  void Wait(bool on);

  // Waits until all has been played once, or can't be seen any more.
  WaitFor Ended() const;

  void OnLayout() override { Begin(0); }
  void OnFrame(float delta) override;

 private:
  struct AnimationTiming {
    static void Describe(Description& d);

    float StartWait_ = 0;  // seconds
    Ref<Animator> NextAnimator_;
    std::string StartStateName_;    // empty: the one in which the animator is
    std::string EndAnimationName_;  // the state whose end is the step's; empty: any
    Event<> FirstCallback_;         // the step begins; not for the first
    Event<> Callback_;              // it has ended
  };

  Animator* animator() const {
    return step_ < CallList_.size() ? CallList_[step_].NextAnimator_.get() : nullptr;
  }
  void Begin(size_t step);
  bool HasEnded() const;
  void End();

  std::vector<AnimationTiming> CallList_;
  bool IsLoop_ = false, IsAnimationEndPassive_ = false;
  bool SelfObjectDestroy_ = false, WhenEndNoDestroy_ = false;

  size_t step_ = 0;
  float wait_ = 0;  // seconds until the step plays
  bool is_playing_ = false, is_held_ = false, has_ended_ = false;
};

}  // namespace game
