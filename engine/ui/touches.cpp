/*
 * Follows the fingers on the screen and decides whether they click, drag or scroll. Step goes
 * through the frame's touches: Begin stores a Finger with the area and scroll it hit, Move waits
 * for kStillness and then lets BeginDrag choose who gets the movement, and End sends the closing
 * events. current_ points to the finger while its listeners run. These may destroy an area or
 * scroll, so the references in Finger are tested again before use.
 */
#include "engine/ui/touches.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/ui/scroll.h"

namespace engine {
namespace {

constexpr float kStillness = 12;    // units that a finger may move before it is a drag
constexpr float kLongestClick = 1;  // seconds

// The scroll that a drag on this object moves.
Scroll* ScrollOf(const Object& object) {
  for (const Object* above = &object; above; above = above->parent()) {
    if (auto* scroll = above->Get<Scroll>()) return scroll;
  }
  return nullptr;
}

}  // namespace

Touches& TheTouches() {
  static Touches touches;
  return touches;
}

TouchArea* Touches::AreaAt(Vec2 pixel) {
  return HitAt(pixel).area;
}

Touches::Hit Touches::HitAt(Vec2 pixel) {
  // A list can also be scrolled by the gaps between its rows, even if an area behind it is touched there.
  Hit hit;
  for (TouchTarget* target : TargetsAt(pixel)) {
    hit.area = dynamic_cast<TouchArea*>(target);
    if (hit.area) break;
    if (!hit.scroll) hit.scroll = dynamic_cast<Scroll*>(target);
  }
  if (hit.area) {
    // The list that holds the area has priority over one that was merely found before it.
    if (Scroll* scroll = ScrollOf(hit.area->object())) hit.scroll = scroll;
  }
  return hit;
}

// False as soon as the finger slides off the area, and true again when it comes back.
bool Touches::IsPressing(const TouchArea& area) const {
  return std::ranges::any_of(fingers_, [&](const Finger& finger) {
    return finger.area == &area && !finger.is_released &&
           area.Contains(Camera::ViewOf(area.object()).ToWorld(finger.position));
  });
}

void Touches::GiveUpClicks() {
  if (std::ranges::none_of(fingers_, &Finger::is_dragging)) return;
  for (Finger& finger : fingers_) finger.can_click = false;
}

void Touches::Step() {
  for (Finger& finger : fingers_) finger.seconds += TheClock().UnscaledDelta();
  const float to_units = 1 / TheScreen().Scale();
  for (const Touch& touch : TheInput().touches()) {
    if (touch.phase == Touch::Phase::Began) {
      if (!MayReach || MayReach(Deed::Press, touch.position)) Begin(touch);
      continue;
    }
    const auto finger = std::ranges::find(fingers_, touch.finger, &Finger::finger);
    // A press that MayReach refused has no entry, so the rest of that touch is ignored too.
    if (finger == fingers_.end()) continue;
    finger->position = touch.position;
    current_ = &*finger;
    // Comes before End, so that the last movement still counts.
    if (touch.delta != Vec2{}) Move(*finger, touch.delta * to_units);
    if (touch.phase == Touch::Phase::Ended || touch.phase == Touch::Phase::Cancelled) {
      End(*finger, touch.phase == Touch::Phase::Cancelled);
      fingers_.erase(finger);
    }
    current_ = nullptr;
  }
  const bool turns = TheInput().wheel() != 0;
  if (turns && (!MayReach || MayReach(Deed::Wheel, TheInput().mouse()))) Wheel(TheInput().wheel());
}

void Touches::Begin(const Touch& touch) {
  std::erase_if(fingers_, [&](const Finger& finger) { return finger.finger == touch.finger; });
  const Hit hit = HitAt(touch.position);
  Finger& finger = fingers_.emplace_back();
  finger.finger = touch.finger;
  finger.began = finger.position = touch.position;
  finger.area = hit.area;
  finger.scroll = hit.scroll;
  if (hit.scroll) hit.scroll->Hold();
  current_ = &finger;
  if (hit.area) hit.area->press();
  current_ = nullptr;
}

void Touches::Move(Finger& finger, Vec2 delta) {
  if (!finger.is_dragging) {
    // Measured from the start, so that slow movements add up: steps of 5, 5 and 4 units send
    // nothing twice, then 14 at once, and the content catches up with the finger.
    delta = (finger.position - finger.began) * (1 / TheScreen().Scale());
    if (delta.Length() < kStillness) return;
    finger.is_dragging = true;
    BeginDrag(finger, delta);
  }
  if (finger.is_scrolling && finger.scroll) finger.scroll->Drag(delta);
  if (finger.area) finger.area->drag(delta);
}

void Touches::BeginDrag(Finger& finger, Vec2 way) {
  TouchArea* area = finger.area.get();
  // A list inside another one leaves movements in the other direction to it.
  Scroll* scroll = finger.scroll.get();
  while (scroll && !scroll->Wants(way))
    scroll = scroll->object().parent() ? ScrollOf(*scroll->object().parent()) : nullptr;
  if (area && area->keeps_drags()) scroll = nullptr;
  if (scroll) {
    if (scroll != finger.scroll.get()) {
      // Without this, the inner list would stay held and couldn't settle.
      if (finger.scroll) finger.scroll->EndDrag();
      finger.scroll = scroll;
      scroll->Hold();
    }
    finger.is_scrolling = true;
    scroll->BeginDrag();
  }
  const bool is_wanted = area && !area->drag.empty();
  // With neither a listener for drags nor a scroll, even a long movement may end in a click.
  finger.can_click = !is_wanted && !scroll;
  if (scroll && area && !is_wanted) {
    // The list has taken over; End then sends neither a second release nor a click.
    finger.is_released = true;
    area->release();
  }
}

void Touches::End(Finger& finger, bool is_cancelled) {
  // Called without a drag too, as it ends the Hold from Begin.
  if (finger.scroll) finger.scroll->EndDrag();
  if (!finger.area) return;
  if (finger.is_dragging) finger.area->drag_end();
  if (finger.is_released || !finger.area) return;
  finger.is_released = true;
  finger.area->release();
  if (!finger.can_click || is_cancelled || finger.seconds > kLongestClick || !finger.area) return;
  // The finger must be lifted over the same area, with no other one in front of it.
  if (AreaAt(finger.position) == finger.area.get()) finger.area->click();
}

void Touches::Wheel(float notches) {
  if (Scroll* scroll = HitAt(TheInput().mouse()).scroll) scroll->Wheel(notches);
}

}  // namespace engine
