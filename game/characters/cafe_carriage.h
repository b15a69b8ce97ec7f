#pragma once
// The carriage of a VIP.

#include "engine/object/easing.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"
#include "game/names.h"
#include "state/cafe/point.h"

namespace state {
class FloorPlan;
}
namespace game {

// Waits beside the café while its passenger is there.
class CafeCarriage : public Component {
 public:
  // Puts it at its stop. `map` must outlive it.
  void Init(const state::FloorPlan& map);
  // The square beside its stop, where passengers get out.
  static state::Point Door(const state::FloorPlan& map);

  // Drive from the end of the street to the stop, and back.
  Routine DriveIn();
  Routine DriveAway();

  // Doesn't fire before EnableTouch.
  Event<> did_tap;
  void EnableTouch(bool on) { Collider_->GetBelow<TouchArea>()->SetEnabled(on); }
  HANDLER(OnTap) { did_tap(); }

 private:
  Routine Drive(state::Point from, state::Point to, float speed, Ease ease);
  void SetStanding(bool is_standing);

  FIELDS(Ref<Object>, RootObject_, Collider_, MoveObject_, StopObject_);
  const state::FloorPlan* map_ = nullptr;
};

}  // namespace game
