#pragma once
// Lists and maps that are larger than their window.

#include <optional>

#include "engine/draw/panel.h"
#include "engine/draw/touch_target.h"
#include "engine/object/event.h"

namespace engine {

class Slider;

// Lets a finger move what is below a clipped panel: <scroll>. Let go, it glides on, and springs back where
// the content ends. It moves the panel's object, and its clip the other way, so that the window stands still.
//
// The content begins as far from the window's edge as the layout has it, and ends with the same margin.
// Where the layout has a list left of the middle, that is to make room for its bar: while all rows fit, and
// no bar shows, it stands in the middle.
class Scroll : public TouchTarget {
 public:
  enum class Direction { Vertical, Horizontal, Both };

  static void Describe(Description& d);
  Scroll();

  // A drag begins and ends. What a listener of `end` does with the scroll takes the place of the gliding.
  Event<> start, end;

  Direction direction() const { return direction_; }
  void SetBar(Slider* bar);
  // Makes the window and the bar so much higher around their middle. The content keeps to the upper edge.
  void Grow(float height);

  // --- where it is ---
  // What can be seen, and all there is with its margins, in the object's space.
  Rect Window() const;
  Rect Content() const;
  // The share that has gone by, from 0 to 1, in the direction of scrolling; of both directions, downwards.
  float Value() const;
  // The share of the content that fits the window, 1 if all of it does.
  float VisibleShare() const;
  // Whether a finger holds it.
  bool is_held() const { return is_held_; }
  // What of a way its direction lets through.
  Vec2 Allowed(Vec2 way) const;
  // The way it would still glide, in units.
  Vec2 Glide() const;

  // --- moving it; each ends what it was doing ---
  void Stop();
  // Back to the beginning.
  void Reset();
  void SetValue(float value);
  void MoveTo(Vec2 position);
  // Brings its object to this place. Each second the way left shrinks to its e^-strength.
  void SpringTo(Vec2 position, float strength = 8, std::function<void()> end = {});
  // Springs back if the content has left the window's edge.
  void Settle();

  // Every move goes through here.
  void MoveRelative(Vec2 way);

  // --- for touches ---
  // A finger came down, and it stands still.
  void Hold();
  // Whether the finger's way is one for this scroll.
  bool Wants(Vec2 way) const;
  void BeginDrag();
  void Drag(Vec2 way);
  // The finger left, dragging or not.
  void EndDrag();
  void Wheel(float notches);

  void OnLayout() override;
  void OnFrame(float delta) override;
  bool Contains(Vec2 world) const override;

 private:
  enum class Doing { Nothing, Gliding, Springing };
  // Where the object stands when the content's beginning or end is at its edge of the window.
  struct Ends {
    Vec2 first, last;
  };

  Ends FindEnds() const;
  void ShowInBar();

  Direction direction_ = Direction::Vertical;
  bool can_be_pulled_ = true;  // past its ends, from where it springs back
  Ref<Slider> bar_;
  std::optional<Vec2> home_;  // the object's place in the layout
  float aside_ = 0;           // its x beside the bar

  Doing doing_ = Doing::Nothing;
  bool is_held_ = false, is_dragged_ = false;
  Vec2 dragged_;  // in this frame
  Vec2 speed_;    // units a second
  Vec2 target_;
  float strength_ = 8;
  std::function<void()> at_target_;
};

}  // namespace engine
