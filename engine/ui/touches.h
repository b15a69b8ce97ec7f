#pragma once
// Brings the fingers' doings to what lies under them.

#include <vector>

#include "engine/app/input.h"
#include "engine/ui/touch_area.h"

namespace engine {

class Scroll;

// A finger on the screen, from its first touch to its last.
struct TouchState {
  int finger = 0;
  Ref<TouchArea> area;   // on which it began
  Vec2 began, position;  // pixels from the lower left of the window
  float seconds = 0;     // since it began
};

// The frame loop's step between pointers and objects. One finger after the other presses, drags and releases
// the area on which it began: the frontmost under it then. What can scroll takes over once a finger has moved
// on it.
class Touches {
 public:
  static Touches& Inst();

  void Step();
  // For whoever lets only some touches through: asked where a press begins, and where the wheel turns,
  // whether it may reach anything there. What has begun goes on to its end.
  enum class Deed { Press, Wheel };
  std::function<bool(Deed deed, Vec2 pixel)> MayReach;

  // The frontmost area under a pixel, or null.
  static TouchArea* AreaAt(Vec2 pixel);
  // A finger that pressed the area is still down on it, and has not taken to scrolling.
  bool IsPressing(const TouchArea& area) const;
  // What lies under the fingers moves along with them: if one has moved, none of them will click.
  void GiveUpClicks();
  // Of the event that runs now, else null.
  const TouchState* current() const { return current_; }

 private:
  struct Finger : TouchState {
    Ref<Scroll> scroll;  // what would take a drag
    bool is_dragging = false, is_scrolling = false, can_click = true, is_released = false;
  };

  // What lies under a pixel: an area, and what a drag there would scroll.
  struct Hit {
    TouchArea* area = nullptr;
    Scroll* scroll = nullptr;
  };
  static Hit HitAt(Vec2 pixel);

  void Begin(const Touch& touch);
  void Move(Finger& finger, Vec2 delta);
  void BeginDrag(Finger& finger, Vec2 way);
  void End(Finger& finger, bool is_cancelled);
  void Wheel(float notches);

  std::vector<Finger> fingers_;
  const TouchState* current_ = nullptr;
};

// The finger whose event runs now. Only inside events of touches.
inline const TouchState& TheTouch() {
  return *Touches::Inst().current();
}

}  // namespace engine
