#pragma once
// Sends touches to objects.

#include <functional>
#include <vector>

#include "engine/app/input.h"
#include "engine/ui/touch_area.h"

namespace engine {

class Scroll;

// A finger, as long as it is on the screen.
struct TouchState {
  int finger = 0;
  Ref<TouchArea> area;   // the area that it pressed
  Vec2 began, position;  // pixels from the lower left of the window
  float seconds = 0;     // since the press
};

// Turns pointers into events of objects, once a frame. Each finger presses, drags and releases the frontmost
// area at which it touched the screen. Once the finger moves, a scroll there may take over.
class Touches {
 public:
  void Step();
  // Lets code block touches: called where a press begins and where the wheel is turned, returns whether the
  // touch may reach anything. A press that has begun isn't interrupted.
  enum class Deed { Press, Wheel };
  std::function<bool(Deed deed, Vec2 pixel)> MayReach;

  // The frontmost area at a pixel, or null.
  static TouchArea* AreaAt(Vec2 pixel);
  // True while a finger that pressed the area is still on it and hasn't started to scroll.
  bool IsPressing(const TouchArea& area) const;
  // For areas that move with the fingers: if one of the fingers has moved, none of them will click.
  void GiveUpClicks();
  // The finger of the current event; null otherwise.
  const TouchState* current() const { return current_; }

 private:
  struct Finger : TouchState {
    Ref<Scroll> scroll;  // the scroll that would follow a drag
    bool is_dragging = false, is_scrolling = false, can_click = true, is_released = false;
  };

  // What is at a pixel: an area, and the scroll that a drag would move.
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

Touches& TheTouches();

// The finger of the current event. Only valid during events of touches.
inline const TouchState& TheTouch() {
  return *TheTouches().current();
}

}  // namespace engine
