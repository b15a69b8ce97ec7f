/*
 * Gives a touch area its rectangle in the object's space and tests points of the world against it.
 */
#include "engine/ui/touch_area.h"

#include "engine/draw/widget.h"
#include "engine/object/description.h"

namespace engine {

ELEMENT("touch", TouchArea)

void TouchArea::Describe(Description& d) {
  d.Fields<&TouchArea::size_, &TouchArea::at_>();
  d.Field<&TouchArea::enabled, &TouchArea::SetEnabled>("enabled");
  d.Fields<&TouchArea::press, &TouchArea::release, &TouchArea::click, &TouchArea::drag>();
  d.Field("dragend", &TouchArea::drag_end);
  d.Field("keeps drags", &TouchArea::keeps_drags_);
}

Rect TouchArea::Box() const {
  const Widget* widget = Get<Widget>();
  const Rect box = widget ? widget->Box() : Rect{};
  // Without a widget, the middle is at_ from the object's origin: a size of 80 by 60 at 10, 0
  // gives a box that begins at -30, -30.
  const Vec2 size = size_ == Vec2{} ? Vec2{box.width, box.height} : size_, middle = box.Center() + at_;
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

bool TouchArea::Contains(Vec2 world) const {
  Vec2 local;
  return object().ToWorld().FromScreen(world, local) && Box().Contains(local);
}

}  // namespace engine
