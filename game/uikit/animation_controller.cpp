/*
 * Plays the steps of CallList_ in order, driven by OnFrame. Begin sets up a step with its animator
 * off, OnFrame counts down the delay and starts the animator, and End fires the step's event and
 * then begins the next step or finishes as the layout's flags say. Begin resets the state of a
 * step, but has_ended_ stays set after the first full pass, so Ended also completes for a loop.
 */
#include "game/uikit/animation_controller.h"

#include <utility>

#include "engine/object/description.h"

namespace game {

COMPONENT(AnimationController)

void AnimationController::AnimationTiming::Describe(Description& d) {
  d.Fields<&AnimationTiming::StartWait_, &AnimationTiming::NextAnimator_, &AnimationTiming::StartStateName_,
           &AnimationTiming::EndAnimationName_, &AnimationTiming::FirstCallback_,
           &AnimationTiming::Callback_>();
}

void AnimationController::Begin(size_t step) {
  // The other methods index the list by step_, so an empty one must not get as far as playing.
  if (CallList_.empty()) return object().Remove(*this);
  // Switches off all animators, not just this step's: the previous one stops and later ones don't
  // run early.
  for (const AnimationTiming& timing : CallList_) {
    if (timing.NextAnimator_) timing.NextAnimator_->SetEnabled(false);
  }
  step_ = step;
  wait_ = CallList_[step].StartWait_;
  is_playing_ = false;
}

void AnimationController::OnFrame(float delta) {
  if (is_paused_) return;
  // Keeps falling below zero while the step plays, so the test below holds from then on.
  wait_ -= delta;
  if (wait_ > 0) return;
  if (!std::exchange(is_playing_, true) && animator()) {
    animator()->SetEnabled(true);
    const std::string& first = CallList_[step_].StartStateName_;
    // Rewinding matters in a loop: an animator left at its end would have a share of 1 and end the
    // step at once.
    first.empty() ? animator()->Rewind() : SetPlay(first);
  }
  if (HasEnded()) End();
}

bool AnimationController::HasEnded() const {
  const std::string& last = CallList_[step_].EndAnimationName_;
  // A step without an animator ends as soon as its delay is over, which makes it a mere pause with
  // an event.
  return !animator() || ((last.empty() || animator()->state() == last) && animator()->Share() >= 1);
}

void AnimationController::End() {
  const bool is_last = step_ + 1 == CallList_.size();
  has_ended_ |= is_last;
  // The event may destroy this component. The reference then turns null, and no member may be
  // touched any more.
  const Ref<AnimationController> self = this;
  CallList_[step_].Callback_();
  if (!self) return;
  if (!is_last) {
    Begin(step_ + 1);
    CallList_[step_].FirstCallback_();
  } else if (IsLoop_) {
    // Set up before the object is hidden, so that it plays from the first step when it is shown
    // again.
    Begin(0);
    if (IsAnimationEndPassive_) object().SetActive(false);
  } else if (WhenEndNoDestroy_) {
    SetEnabled(false);
  } else if (SelfObjectDestroy_) {
    object().Destroy();
  } else {
    object().Remove(*this);
  }
}

WaitFor AnimationController::Ended() const {
  // A component that was removed counts as ended, and is tested first because the rest reads its
  // members.
  return Until([self = Ref(this)] { return !self || self->has_ended_ || !self->object().IsActive(); });
}

void AnimationController::SetPlay(std::string_view state, float share) {
  if (!animator()) return;
  SetPaused(false);
  animator()->Play(state, share);
}

void AnimationController::SetParameter(std::string_view name,
                                       std::variant<std::monostate, bool, int, float> value) {
  if (!animator()) return;
  if (const bool* flag = std::get_if<bool>(&value)) {
    animator()->SetFlag(name, *flag);
  } else if (const int* whole = std::get_if<int>(&value)) {
    animator()->SetNumber(name, static_cast<float>(*whole));
  } else if (const float* number = std::get_if<float>(&value)) {
    animator()->SetNumber(name, *number);
  } else {
    animator()->SetTrigger(name);
  }
}

void AnimationController::ResetTrigger(std::string_view name) {
  if (animator()) animator()->ResetTrigger(name);
}

void AnimationController::SetPaused(bool on) {
  if (!animator()) return;
  // Also stops the countdown of a delay. During a delay the animator stays off even when
  // continued, as OnFrame starts it.
  is_paused_ = on;
  if (is_playing_) animator()->SetEnabled(!on);
}

}  // namespace game
