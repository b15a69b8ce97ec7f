/*
 * Goes through CallList_ frame by frame. Begin sets a step up with the animators off, OnFrame
 * counts its wait down and then starts its animator, and once HasEnded holds, End runs a callback
 * and goes to the next step or finishes. A hold stops both the wait and the check for the end.
 */
#include "game/uikit/motions/animation_controller.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(AnimationController)

void AnimationController::Describe(Description& d) {
  d.Fields<&AnimationController::CallList_, &AnimationController::isLoop_,
           &AnimationController::isAnimationEndPassive_, &AnimationController::SelfObjectDestroy_,
           &AnimationController::WhenEndNoDestroy_>();
}

void AnimationController::kAnimationTimming::Describe(Description& d) {
  d.Fields<&kAnimationTimming::StartWait, &kAnimationTimming::NextAnimator,
           &kAnimationTimming::StartStateName, &kAnimationTimming::EndAnimName,
           &kAnimationTimming::FirstCallBack, &kAnimationTimming::CallBack>();
}

void AnimationController::Begin(size_t step) {
  if (CallList_.empty()) return object().Remove(*this);
  for (const kAnimationTimming& timing : CallList_) {
    if (timing.NextAnimator) timing.NextAnimator->SetEnabled(false);
  }
  step_ = step;
  wait_ = CallList_[step].StartWait;
  is_playing_ = false;
}

void AnimationController::OnFrame(float delta) {
  if (is_held_) return;
  wait_ -= delta;
  if (wait_ > 0) return;
  // Only the first frame after the wait starts the animator; later ones just check for the end.
  if (!std::exchange(is_playing_, true) && animator()) {
    animator()->SetEnabled(true);
    const std::string& first = CallList_[step_].StartStateName;
    first.empty() ? animator()->Rewind() : SetPlay(first);
  }
  if (HasEnded()) End();
}

bool AnimationController::HasEnded() const {
  const std::string& last = CallList_[step_].EndAnimName;
  // A step without an animator ends as soon as its wait is over, which makes it a plain pause.
  return !animator() || ((last.empty() || animator()->state() == last) && animator()->Share() >= 1);
}

void AnimationController::End() {
  const bool is_last = step_ + 1 == CallList_.size();
  // A callback may destroy this component; self is then empty, and no member may be touched.
  const Ref<AnimationController> self = this;
  if (is_last && last_call_back_) {
    // Emptied before the call, so it runs once and may set a new one for the next round.
    std::exchange(last_call_back_, nullptr)();
  } else {
    CallList_[step_].CallBack();
  }
  if (!self) return;
  if (!is_last) {
    Begin(step_ + 1);
    // Runs before the step's StartWait has passed, and not for step 0, even when a loop comes back
    // to it.
    CallList_[step_].FirstCallBack();
  } else if (isLoop_) {
    Begin(0);
    if (isAnimationEndPassive_) object().SetActive(false);
  } else if (WhenEndNoDestroy_) {
    SetEnabled(false);
  } else if (SelfObjectDestroy_) {
    object().Destroy();
  } else {
    object().Remove(*this);
  }
}

void AnimationController::SetPlay(std::string_view playMotionName, float startTime) {
  if (!animator()) return;
  // Ends a hold first, since a held animator is disabled.
  Wait(false);
  animator()->Play(playMotionName, startTime);
}

void AnimationController::SetParameter(std::string_view paramName,
                                       std::variant<std::monostate, bool, int, float> value) {
  if (!animator()) return;
  if (const bool* flag = std::get_if<bool>(&value)) {
    animator()->SetFlag(paramName, *flag);
  } else if (const int* whole = std::get_if<int>(&value)) {
    animator()->SetNumber(paramName, static_cast<float>(*whole));
  } else if (const float* number = std::get_if<float>(&value)) {
    animator()->SetNumber(paramName, *number);
  } else {
    animator()->SetTrigger(paramName);
  }
}

void AnimationController::ResetTrigger(std::string_view paramName) {
  if (animator()) animator()->ResetTrigger(paramName);
}

void AnimationController::Wait(bool on) {
  if (!animator()) return;
  is_held_ = on;
  // During a step's wait the animator stays off; OnFrame turns it on when the wait is over.
  if (is_playing_) animator()->SetEnabled(!on);
}

}  // namespace game
