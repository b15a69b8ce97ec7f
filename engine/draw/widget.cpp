/*
 * Derives a widget's box from its size and pivot, and tests points against it in the object's own
 * space.
 */
#include "engine/draw/widget.h"

#include "engine/object/description.h"

namespace engine {

void Widget::Describe(Description& d) {
  d.Fields<&Widget::size_>();
  d.Field<ReadPlace>("pivot", &Widget::pivot_);
  d.Fields<&Widget::depth_>();
  d.Field("tint", &Widget::colour_);
}

Vec2 Widget::DrawnSize() const {
  if (size_.x > 0 && size_.y > 0) return size_;
  const Vec2 natural = NaturalSize();
  return {size_.x > 0 ? size_.x : natural.x, size_.y > 0 ? size_.y : natural.y};
}

// The pivot counts from -1 to 1: at width 100, pivot 0 puts the left edge at -50, pivot 1 at -100.
Rect Widget::Box() const {
  const Vec2 size = DrawnSize();
  return {-size.x * (pivot_.x + 1) / 2, -size.y * (pivot_.y + 1) / 2, size.x, size.y};
}

bool Widget::Contains(Vec2 world) const {
  Vec2 local;
  return object().ToWorld().FromScreen(world, local) && Box().Contains(local);
}

}  // namespace engine
