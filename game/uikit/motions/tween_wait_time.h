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
  void SetWaitTimeCall(float wait_time, bool auto_destroy, bool auto_object_destroy, bool loop,
                       std::function<void()> action);

  void OnStart() override { Restart(); }
  void OnFrame(float delta) override;

 private:
  void Restart() { left_ = wait_time_; }
  void AutoDestroy();

  float wait_time_ = 0, left_ = 0;
  bool is_auto_destroy_ = true, is_auto_object_destroy_ = false, is_loop_ = true;
  std::function<void()> action_;
};

}  // namespace game
