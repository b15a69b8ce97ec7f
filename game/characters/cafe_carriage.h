#pragma once
// The coach of a very important guest.

#include "engine/object/easing.h"
#include "engine/object/event.h"
#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"
#include "game/names.h"
#include "state/cafe/point.h"

namespace state {
class CafeMapInfo;
}
namespace game {

class CafeCarriage : public Component {
 public:
  static void Describe(Description& d);

  // Puts it at its stop beside the café. `map` must outlive it.
  void Init(const state::CafeMapInfo& map);
  // The square beside its stop, where people step down.
  static state::Point Door(const state::CafeMapInfo& map);

  // From the end of the street to the stop, and back.
  Routine PlayAdmissionMove();
  Routine PlayExitMove();

  Event<> did_tap;
  void ActiveCollider(bool on) { Collider_->GetBelow<TouchArea>()->SetEnabled(on); }
  void OnTouchCharacter() { did_tap(); }

 private:
  Routine Drive(state::Point from, state::Point to, float speed, Ease ease);
  void Stand(bool on);

  Ref<Object> RootObject_, Collider_, MoveObject_, StopObject_;
  Ref<TweenPosition> TweenPositionCarriage_;
  const state::CafeMapInfo* map_ = nullptr;
};

}  // namespace game
