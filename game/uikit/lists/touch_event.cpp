/*
 * Passes the drags of the object's touch area on as events of its own; since the handlers are
 * described too, a layout can feed one relay from another.
 */
#include "game/uikit/lists/touch_event.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(TouchEvent)

void TouchEvent::Describe(Description& d) {
  d.Fields<&TouchEvent::EventUIDrag_, &TouchEvent::EventUIDragEnd_>();
  d.Handlers<&TouchEvent::OnReceiveEventDrag, &TouchEvent::OnReceiveEventDragEnd>();
}

void TouchEvent::OnLayout() {
  auto& area = GetOrAdd<TouchArea>();
  area.drag.Add(Bind(this, &TouchEvent::OnReceiveEventDrag));
  area.drag_end.Add(Bind(this, &TouchEvent::OnReceiveEventDragEnd));
}

}  // namespace game
