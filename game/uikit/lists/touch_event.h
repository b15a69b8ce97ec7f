#pragma once
// Tells others of a drag.

#include "engine/object/event.h"
#include "engine/ui/touch_area.h"
#include "game/names.h"

namespace game {

// Repeats the drags on its object, and those of another relay that is tied to it.
class TouchEvent : public Component {
 public:
  static void Describe(Description& d);

  Event<Vec2> EventUIDrag_;  // the way since the last frame
  Event<> EventUIDragEnd_;

  void OnReceiveEventDrag(Vec2 delta) { EventUIDrag_(delta); }
  void OnReceiveEventDragEnd() { EventUIDragEnd_(); }

  void OnLayout() override;
};

}  // namespace game
