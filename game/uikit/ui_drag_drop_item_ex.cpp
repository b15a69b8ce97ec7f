/*
 * Passes the phases of a drag on to four callbacks and moves other objects aside meanwhile. The
 * start shifts them by SlideValue_ and the release shifts them back, so the two have to come in
 * pairs. A pause releases the item over no surface.
 */
#include "game/uikit/ui_drag_drop_item_ex.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(UIDragDropItemEx)

void UIDragDropItemEx::Describe(Description& d) {
  DragItem::Describe(d);
  d.Fields<&UIDragDropItemEx::SlideObject_, &UIDragDropItemEx::SlideValue_>();
}

// Replaces all four callbacks at once. An empty one leaves its phase unreported.
void UIDragDropItemEx::EntryCallBacks(std::function<void()> didDragStart,
                                      std::function<void(Vec2)> didDragMove,
                                      std::function<void()> didDragRelease,
                                      std::function<void()> didDragEnd) {
  didDragStart_ = std::move(didDragStart);
  didDragMove_ = std::move(didDragMove);
  didDragRelease_ = std::move(didDragRelease);
  didDragEnd_ = std::move(didDragEnd);
}

void UIDragDropItemEx::OnPause(bool paused) {
  if (paused) Release(nullptr);
}

void UIDragDropItemEx::Slide(Vec2 way) {
  for (const Ref<Object>& object : SlideObject_) {
    // Adds to the present position, as no original is stored: with (0, 40) an object at y 10 goes
    // to 50 and back to 10. A second start without a release would take it to 90.
    if (object) object->SetPosition(object->position() + Vec3(way));
  }
}

void UIDragDropItemEx::OnDragDropStart() {
  Slide(SlideValue_);
  if (didDragStart_) didDragStart_();
}

void UIDragDropItemEx::OnDragDropMove(Vec2 way) {
  DragItem::OnDragDropMove(way);
  if (didDragMove_) didDragMove_(way);
}

void UIDragDropItemEx::OnDragDropRelease(Object*) {
  Slide(SlideValue_ * -1);
  if (didDragRelease_) didDragRelease_();
}

void UIDragDropItemEx::OnDragDropEnd() {
  if (didDragEnd_) didDragEnd_();
}

}  // namespace game
