#pragma once
// Scrolling lists and maps.

#include <functional>
#include <optional>

#include "engine/draw/panel.h"
#include "engine/draw/touch_target.h"
#include "engine/object/event.h"

namespace engine {

class Slider;

// Lets a finger scroll the content of a clipped panel: <scroll>. When released, the content glides on, and
// springs back at its ends. It moves the panel's object, and the clip the other way, so that the window
// doesn't move.
//
// The layout sets the margin before the content; the margin after it is the same. If the layout places a list
// left of the middle to make room for its bar, the list is centred while all rows fit and no bar is shown.
class Scroll : public TouchTarget {
 public:
  enum class Direction { Vertical, Horizontal, Both };

  static void Describe(Description& d);
  Scroll();

  // Sent when a drag begins and ends. If a listener of `end` moves the scroll, it doesn't glide.
  Event<> start, end;

  Direction direction() const { return direction_; }
  void SetBar(Slider* bar);
  // Makes the window and the bar higher by this much, around their middle. The content stays at the upper
  // edge.
  void Grow(float height);

  // --- its position ---
  // The visible area, and the whole content with its margins, in the object's space.
  Rect Window() const;
  Rect Content() const;
  // The position from 0 to 1, in the direction of scrolling; the vertical one if it scrolls both ways.
  float Value() const;
  // The share of the content that fits into the window; 1 if all of it does.
  float VisibleShare() const;
  // True while a finger holds it.
  bool is_held() const { return is_held_; }
  // Removes the component of a movement that its direction doesn't allow.
  Vec2 Allowed(Vec2 way) const;

  // --- movement; each call ends the previous one ---
  void Stop();
  // Back to the beginning.
  void Reset();
  void SetValue(float value);
  void MoveTo(Vec2 position);
  // Moves its object smoothly to this position. Each second the remaining distance shrinks by a factor of
  // e^-strength.
  void SpringTo(Vec2 position, float strength = 8, std::function<void()> end = {});
  // Springs back if the content is beyond its ends.
  void Settle();

  // All movements use this method.
  void MoveRelative(Vec2 way);

  // --- for touches ---
  // A finger touches it: stops its movement.
  void Hold();
  // True if this scroll can follow a finger's movement.
  bool Wants(Vec2 way) const;
  void BeginDrag();
  void Drag(Vec2 way);
  // The finger was lifted, whether it dragged or not.
  void EndDrag();
  void Wheel(float notches);

  void OnLayout() override;
  void OnFrame(float delta) override;
  bool Contains(Vec2 world) const override;

 private:
  enum class Doing { Nothing, Gliding, Springing };
  // The object's position at the beginning and at the end of the content.
  struct Ends {
    Vec2 first, last;
  };

  Ends FindEnds() const;
  void ShowInBar();

  Direction direction_ = Direction::Vertical;
  bool can_be_pulled_ = true;  // beyond its ends
  Ref<Slider> bar_;
  std::optional<Vec2> home_;  // the object's position in the layout
  float aside_ = 0;           // its x while the bar is shown

  Doing doing_ = Doing::Nothing;
  bool is_held_ = false, is_dragged_ = false;
  Vec2 dragged_;  // distance in this frame
  Vec2 speed_;    // units per second
  Vec2 target_;
  float strength_ = 8;
  std::function<void()> at_target_;
};

}  // namespace engine
