/*
 * Connects the drag signals of the object's TouchArea to the two receiving methods, which are also
 * offered to layouts as handlers.
 */
#include "game/uikit/touch_event.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(TouchEvent)

void TouchEvent::Describe(Description& d) {
  d.Field("EventUiDrag", &TouchEvent::EventUiDrag);
  d.Field("EventUiDragEnd", &TouchEvent::EventUiDragEnd);
  d.Handler("OnReceiveEventDrag", &TouchEvent::OnReceiveEventDrag);
  d.Handler("OnReceiveEventDragEnd", &TouchEvent::OnReceiveEventDragEnd);
}

void TouchEvent::OnLayout() {
  // The layout needn't declare an area, as a missing one is added.
  auto& area = GetOrAdd<TouchArea>();
  area.drag.Add(Bind(this, &TouchEvent::OnReceiveEventDrag));
  area.drag_end.Add(Bind(this, &TouchEvent::OnReceiveEventDragEnd));
}

}  // namespace game
