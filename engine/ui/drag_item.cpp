/*
 * Turns the drags of a touch area into start, move, release and end calls for subclasses.
 * `is_dragged_` keeps them paired: the first drag sets it, and Release clears it and does nothing
 * if it wasn't set.
 */
#include "engine/ui/drag_item.h"

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/ui/touches.h"

namespace engine {

void DragItem::Describe(Description& d) {
  d.Optionals<&DragItem::target_>();
}

void DragItem::OnCreate() {
  auto& area = GetOrAdd<TouchArea>();
  area.SetKeepsDrags(true);
  area.drag.Add(Bind(this, &DragItem::Drag));
  area.drag_end.Add(Bind(this, &DragItem::Drop));
}

void DragItem::OnDisable() {
  Release(nullptr);
}

void DragItem::Drag(Vec2 way) {
  if (!enabled()) return;
  if (!std::exchange(is_dragged_, true)) OnDragDropStart();
  // OnDragDropStart may already have let go.
  if (is_dragged_) OnDragDropMove(way);
}

void DragItem::Drop() {
  if (!is_dragged_) return;
  Object* surface = nullptr;
  for (TouchTarget* target : TargetsAt(TheTouch().position)) {
    // The dragged object usually lies under the finger itself, so it is passed over.
    if (&target->object() == &object() || !dynamic_cast<TouchArea*>(target)) continue;
    surface = &target->object();
    break;
  }
  Release(surface);
}

void DragItem::Release(Object* surface) {
  if (!std::exchange(is_dragged_, false)) return;
  // OnDragDropRelease may destroy this component; the reference is then null and the end call is
  // left out.
  const Ref<DragItem> self = this;
  OnDragDropRelease(surface);
  if (self) OnDragDropEnd();
}

void DragItem::OnDragDropMove(Vec2 way) {
  Object& moved = target_ ? *target_ : object();
  const float to_its_world = TheScreen().Scale() / Camera::ViewOf(moved).scale;
  moved.SetWorldPosition(moved.WorldPosition() + Vec3(way * to_its_world));
}

}  // namespace engine
