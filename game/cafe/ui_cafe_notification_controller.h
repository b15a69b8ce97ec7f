#pragma once
// News that flips into view over the café.

#include "engine/draw/label.h"
#include "engine/ui/tween.h"
#include "state/names.h"

namespace game {

// Shows the notices of state/player/notice_queue.h, one after the other, as long as it is switched on. There
// is one in the player's own café; elsewhere they wait, as they do while a CafeEvent is due or runs.
class UICafeNotificationController : public Component {
 public:
  static void Describe(Description& d);

  void OnEnable() override { Start(ShowNotice()); }

 private:
  Routine ShowNotice();

  Ref<Tween> Banner_;  // turns it into view
  Ref<Label> LabelNotification_;
};

}  // namespace game
