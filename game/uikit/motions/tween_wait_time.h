#pragma once
// A wait that stands on an object.

#include <functional>

#include "engine/object/object.h"
#include "state/names.h"

namespace game {

// Runs an action so many seconds after it was first active, then removes itself, its object, or begins anew.
class TweenWaitTime : public Component {
 public:
  // Set this before the object's first frame. A wait of 0 ends at once without its action.
  void SetWaitTimeCall(float waitTime, bool autoDestroy, bool autoObjDestroy, bool loop,
                       std::function<void()> action);

  void OnStart() override { ReStart(); }
  void OnFrame(float delta) override;

 private:
  void ReStart() { left_ = waitTime_; }
  void AutoDestroy();

  float waitTime_ = 0, left_ = 0;
  bool isAutoDestroy_ = true, isAutoObjectDestroy_ = false, isLoop_ = true;
  std::function<void()> action_;
};

}  // namespace game
