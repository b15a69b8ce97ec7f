#pragma once
// Effects that play themselves and go.

#include <variant>

#include "engine/ui/animator.h"
#include "state/names.h"

namespace game {

// Plays the animators of its layout one after the other and tells others in between. It begins by itself. At
// the end it removes itself, or its whole object, or keeps still, or begins anew: the layout says which.
class AnimationController : public Component {
 public:
  static void Describe(Description& d);

  // --- the animator that plays now; without one these do nothing ---
  // Goes to one of its states, at a share of that state's length.
  void SetPlay(std::string_view playMotionName, float startTime = 0);
  // Sets one of its numbers or flags, or without a value a trigger.
  void SetParameter(std::string_view paramName, std::variant<std::monostate, bool, int, float> value = {});
  void ResetTrigger(std::string_view paramName);
  // Holds it where it is, or lets it go on.
  void Wait(bool on);

  // Runs once when all has been played, in the place of what the layout calls then.
  void SetLastCallBack(std::function<void()> callback) { last_call_back_ = std::move(callback); }

  void OnLayout() override { Begin(0); }
  void OnFrame(float delta) override;

 private:
  struct kAnimationTimming {
    static void Describe(Description& d);

    float StartWait = 0;  // seconds
    Ref<Animator> NextAnimator;
    std::string StartStateName;  // empty: the one in which the animator is
    std::string EndAnimName;     // the state whose end is the step's; empty: any
    Event<> FirstCallBack;       // the step begins; not for the first
    Event<> CallBack;            // it has ended
  };

  Animator* animator() const {
    return step_ < CallList_.size() ? CallList_[step_].NextAnimator.get() : nullptr;
  }
  void Begin(size_t step);
  bool HasEnded() const;
  void End();

  std::vector<kAnimationTimming> CallList_;
  bool isLoop_ = false, isAnimationEndPassive_ = false;
  bool SelfObjectDestroy_ = false, WhenEndNoDestroy_ = false;

  size_t step_ = 0;
  float wait_ = 0;  // seconds until the step plays
  bool is_playing_ = false, is_held_ = false;
  std::function<void()> last_call_back_;
};

}  // namespace game
