#include "game/uikit/motions/tween_wait_time.h"

namespace game {

void TweenWaitTime::SetWaitTimeCall(float waitTime, bool autoDestroy, bool autoObjDestroy, bool loop,
                                    std::function<void()> action) {
  waitTime_ = waitTime;
  isAutoDestroy_ = autoDestroy;
  isAutoObjectDestroy_ = autoObjDestroy;
  isLoop_ = loop && waitTime > 0;
  action_ = std::move(action);
}

void TweenWaitTime::OnFrame(float delta) {
  if (waitTime_ == 0) return AutoDestroy();
  left_ -= delta;
  if (left_ > 0) return;
  if (const std::function<void()> action = action_) action();
  AutoDestroy();
}

void TweenWaitTime::AutoDestroy() {
  if (isLoop_) return ReStart();
  SetEnabled(false);
  if (isAutoObjectDestroy_) return object().Destroy();
  if (isAutoDestroy_) object().Remove(*this);
}

}  // namespace game
