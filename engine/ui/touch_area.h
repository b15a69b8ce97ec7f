#pragma once
// What fingers can press, click and drag.

#include "engine/draw/touch_target.h"
#include "engine/object/event.h"

namespace engine {

// A touch area: <touch>, and what every button stands on. It keeps touches from what lies behind; disabled,
// it lets them through. During its events TheTouch() tells more about the finger.
class TouchArea : public TouchTarget {
 public:
  static void Describe(Description& d);

  // Width and height in the object's space; 0, 0 stands for those of the object's widget.
  Vec2 size() const { return size_; }
  void SetSize(Vec2 size) { size_ = size; }
  // How far its middle lies from the middle of the widget, or of the object without one.
  Vec2 at() const { return at_; }
  Rect Box() const;
  bool Contains(Vec2 world) const override;

  Event<> press;
  // The finger left the screen, or took to scrolling. One comes for each press, unless touches were closed
  // then.
  Event<> release;
  // Pressed and released here within a second, without dragging anything. Comes after `release`.
  Event<> click;
  // The way since the last frame, in units of the screen.
  Event<Vec2> drag;
  Event<> drag_end;

  // Drags that begin here don't scroll the list around it.
  bool keeps_drags() const { return keeps_drags_; }
  void SetKeepsDrags(bool keeps) { keeps_drags_ = keeps; }

 private:
  Vec2 size_, at_;
  bool keeps_drags_ = false;
};

}  // namespace engine
