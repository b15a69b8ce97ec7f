/*
 * Counts a wait down frame by frame and runs the action when it is used up. After that it starts
 * over, or disables itself and removes its object or just itself.
 */
#include "game/uikit/motions/tween_wait_time.h"

namespace game {

void TweenWaitTime::SetWaitTimeCall(float wait_time, bool auto_destroy, bool auto_object_destroy, bool loop,
                                    std::function<void()> action) {
  wait_time_ = wait_time;
  is_auto_destroy_ = auto_destroy;
  is_auto_object_destroy_ = auto_object_destroy;
  is_loop_ = loop && wait_time > 0;
  action_ = std::move(action);
}

void TweenWaitTime::OnFrame(float delta) {
  if (wait_time_ == 0) return AutoDestroy();
  left_ -= delta;
  if (left_ > 0) return;
  // Runs a copy, so the action may set a new one here while it is running.
  if (const std::function<void()> action = action_) action();
  AutoDestroy();
}

void TweenWaitTime::AutoDestroy() {
  if (is_loop_) return Restart();
  SetEnabled(false);
  if (is_auto_object_destroy_) return object().Destroy();
  if (is_auto_destroy_) object().Remove(*this);
}

}  // namespace game
