#pragma once
// Areas that react to fingers.

#include "engine/draw/touch_target.h"
#include "engine/object/event.h"

namespace engine {

// A touch area: <touch>. Every button has one. It blocks touches from objects behind it, unless it is
// disabled. During its events, TheTouch() describes the finger.
class TouchArea : public TouchTarget {
 public:
  static void Describe(Description& d);

  // Width and height in the object's space; 0, 0 means those of the object's widget.
  Vec2 size() const { return size_; }
  void SetSize(Vec2 size) { size_ = size; }
  // Offset of its middle from that of the widget, or from the object without one.
  Vec2 at() const { return at_; }
  Rect Box() const;
  bool Contains(Vec2 world) const override;

  Event<> press;
  // Sent when the finger leaves the screen or starts to scroll. There is one for each press.
  Event<> release;
  // Sent after `release`, if the press lasted less than a second and nothing was dragged.
  Event<> click;
  // The movement since the last frame, in units of the screen.
  Event<Vec2> drag;
  Event<> drag_end;

  // If true, drags that begin here don't scroll the list around it.
  bool keeps_drags() const { return keeps_drags_; }
  void SetKeepsDrags(bool keeps) { keeps_drags_ = keeps; }

 private:
  Vec2 size_, at_;
  bool keeps_drags_ = false;
};

}  // namespace engine
