#pragma once
// Tells others of a drag.

#include "engine/object/event.h"
#include "engine/ui/touch_area.h"
#include "state/names.h"

namespace game {

// Repeats the drags on its object, and those of another relay that is tied to it.
class TouchEvent : public Component {
 public:
  static void Describe(Description& d);

  Event<Vec2> EventUiDrag;  // the way since the last frame
  Event<> EventUiDragEnd;

  void OnReceiveEventDrag(Vec2 delta) { EventUiDrag(delta); }
  void OnReceiveEventDragEnd() { EventUiDragEnd(); }

  void OnLayout() override;
};

}  // namespace game
