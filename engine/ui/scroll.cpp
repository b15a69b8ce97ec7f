/*
 * Moves a clipped panel under a finger, a wheel or a scroll bar, or by itself. A finger passes
 * through Hold, BeginDrag, Drag and EndDrag; OnFrame then carries on with the glide, and also runs
 * the springs. The limits aren't stored: FindEnds derives them from Window and Content on demand,
 * so added rows count at once. Steps of movement end in MoveRelative, which shifts the object and
 * its clip against each other. OnLayout records home_, from which the margins and Reset start.
 */
#include "engine/ui/scroll.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/draw/widget.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/slider.h"

namespace engine {
namespace {

constexpr float kFriction = 3;          // while gliding: after a second, e^-3 of the speed is left
constexpr float kFrictionOutside = 18;  // beyond the ends
constexpr float kReturn = 12;           // strength of the spring at the ends
constexpr float kSlowest = 20;          // units per second; slower movement counts as rest
constexpr float kStretch = 160;         // units beyond an end at which it follows the finger at half speed
constexpr float kWheelStep = 90;        // units per notch of the wheel

// The bounds of a set of points.
struct Bounds {
  // Starts inside out, with left above right, so that the first point sets all four sides and
  // IsEmpty holds until then.
  float left = std::numeric_limits<float>::max(), bottom = left, right = -left, top = -left;

  void Add(Vec2 point) {
    left = std::min(left, point.x), right = std::max(right, point.x);
    bottom = std::min(bottom, point.y), top = std::max(top, point.y);
  }
  void Add(const Rect& box, const Matrix& place) {
    for (const float x : {box.x, box.x + box.width}) {
      for (const float y : {box.y, box.y + box.height}) Add((place * Vec3{x, y}).xy());
    }
  }
  bool IsEmpty() const { return left > right; }
};

// Measures everything below an object, in the space of `place`.
void Measure(const Object& object, const Matrix& place, Bounds& bounds) {
  if (const auto* widget = object.Get<Widget>()) bounds.Add(widget->Box(), place);
  for (const auto& child : object.children()) {
    if (!child->IsActiveItself()) continue;
    const Matrix inside = place * Matrix::Place(child->position(), child->turn(), child->scale());
    const auto* panel = child->Get<Panel>();
    // A clipped panel counts with its window alone; otherwise a list inside this one would
    // lengthen it by rows that can't be seen.
    if (panel && panel->clip()) {
      bounds.Add(*panel->clip(), inside);
    } else {
      Measure(*child, inside, bounds);
    }
  }
}

// The share that is left after this time. Shares of successive frames multiply, so the frame rate
// hardly matters: at strength 12, one step of 1/30 s leaves 0.67, and two of 1/60 s leave 0.82 *
// 0.82 = 0.67.
float Kept(float strength, float seconds) {
  return std::exp(-strength * seconds);
}

}  // namespace

ELEMENT("scroll", Scroll)

Scroll::Scroll() {
  SetDepth(std::numeric_limits<int>::min());  // behind everything that it scrolls
}

void Scroll::Describe(Description& d) {
  d.Fields<&Scroll::direction_, &Scroll::bar_, &Scroll::start, &Scroll::end, &Scroll::home_,
           &Scroll::aside_>();
  d.Field("pull", &Scroll::can_be_pulled_);
}

void Scroll::OnLayout() {
  // Kept from the first layout, as a later one must not take a scrolled position for the
  // beginning.
  if (!home_) {
    home_ = object().position().xy();
    aside_ = home_->x;
  }
  SetBar(bar_.get());
  Settle();  // measures the rows before the first frame
}

// The bar's changes arrive in SetValue. ShowInBar answers with ShowPart, which sends none, so the
// two don't call each other in a circle.
void Scroll::SetBar(Slider* bar) {
  bar_ = bar;
  if (bar) bar->change.Add(Bind(this, &Scroll::SetValue));
  ShowInBar();
}

// The object rises by half the height and the clip reaches down by all of it: with 100, a clip
// from -200 to 200 becomes -300 to 200, and the window grows by 50 at both ends. home_ rises too,
// or the shift would count as scrolling.
void Scroll::Grow(float height) {
  auto* panel = Get<Panel>();
  if (!panel || !panel->clip()) return;
  const Vec2 up{0, height / 2};
  if (home_) *home_ = *home_ + up;
  object().SetPosition(object().position() + up);
  Rect clip = *panel->clip();
  clip.y -= height, clip.height += height;
  panel->SetClip(clip);
  if (auto* track = bar_ ? bar_->Get<Widget>() : nullptr) track->SetSize(track->DrawnSize() + up * 2);
  Settle();
}

bool Scroll::Contains(Vec2 world) const {
  Vec2 local;
  return object().ToWorld().FromScreen(world, local) && Window().Contains(local);
}

// --- where it is ---

Rect Scroll::Window() const {
  const auto* panel = Get<Panel>();
  return panel && panel->clip() ? *panel->clip() : Rect{};
}

Rect Scroll::Content() const {
  Bounds bounds;
  Measure(object(), {}, bounds);
  if (bounds.IsEmpty()) return {};
  // The margins in the layout, computed as if the content hadn't been scrolled.
  const Rect window = Window();
  // Adding this to the clip gives the window as it was at home_. With its top at 200 and the first
  // row at 180, the margin is 20; scrolled by 100, it is still 100 + 100 - 180 = 20.
  const Vec2 moved = home_ ? object().position().xy() - *home_ : Vec2{};
  const float margin_y = std::max(0.f, window.y + window.height + moved.y - bounds.top);
  const float margin_x = std::max(0.f, bounds.left - window.x - moved.x);
  return {bounds.left - margin_x, bounds.bottom - margin_y, bounds.right - bounds.left + 2 * margin_x,
          bounds.top - bounds.bottom + 2 * margin_y};
}

// Adds the gaps between the edges of window and content to the present position. For a window from
// -200 to 200 and content from -800 to 200, last.y is 600 above first.y. In x the last position is
// the smaller one, so callers clamp x between last and first, but y between first and last.
Scroll::Ends Scroll::FindEnds() const {
  const Rect window = Window(), content = Content();
  const Vec2 now = object().position().xy();
  Ends ends;
  ends.first = now + Vec2{window.x - content.x, window.y + window.height - content.y - content.height};
  ends.last = now + Vec2{window.x + window.width - content.x - content.width, window.y - content.y};
  // Content that fits stays at the beginning.
  ends.last = {std::min(ends.last.x, ends.first.x), std::max(ends.last.y, ends.first.y)};
  return ends;
}

// 150 of 600 units give 0.25. Content pulled back before the beginning gives 0, and beyond the end
// 1.
float Scroll::Value() const {
  const Ends ends = FindEnds();
  const Vec2 now = object().position().xy(), all = ends.last - ends.first, gone = now - ends.first;
  const bool is_horizontal = direction_ == Direction::Horizontal;
  const float whole = std::abs(is_horizontal ? all.x : all.y),
              part = std::abs(is_horizontal ? gone.x : gone.y);
  // Round, so that lists at rest return exactly 0 or 1.
  constexpr float kDust = 0.05f;
  if (part < kDust || (is_horizontal ? gone.x * all.x : gone.y * all.y) < 0) return 0;
  return part > whole - kDust ? 1 : part / whole;
}

float Scroll::VisibleShare() const {
  const Rect window = Window(), content = Content();
  const bool is_horizontal = direction_ == Direction::Horizontal;
  const float all = is_horizontal ? content.width : content.height;
  const float seen = is_horizontal ? window.width : window.height;
  return all <= seen + 0.5f ? 1 : seen / all;
}

void Scroll::ShowInBar() {
  if (!bar_) return;
  const float share = VisibleShare();
  bar_->ShowPart(Value(), share);
  if (!home_ || direction_ != Direction::Vertical || Content().height == 0) return;
  // Shifts the list between aside_ and the middle, 0. home_ moves along, so that this isn't taken
  // for scrolling; the clip stays, so that the window moves too.
  const float way = (share < 1 ? aside_ : 0) - home_->x;
  home_->x += way;
  object().SetPosition(object().position() + Vec3{way, 0, 0});
}

// --- moving it ---

void Scroll::MoveRelative(Vec2 way) {
  if (!can_be_pulled_ && direction_ == Direction::Vertical) {
    const Rect window = Window(), content = Content();
    // The furthest movements down and up. If the content is shorter than the window, `below` is
    // less than `above`; the outer max then decides and keeps the content at the beginning.
    const float above = window.y + window.height - content.y - content.height, below = window.y - content.y;
    way.y = std::max(std::min(way.y, below), above);
  }
  if (way == Vec2{}) return;
  const Vec3 now = object().position();
  object().SetPosition({now.x + way.x, now.y + way.y, now.z});
  if (auto* panel = Get<Panel>(); panel && panel->clip()) {
    Rect clip = *panel->clip();
    clip.x -= way.x, clip.y -= way.y;
    panel->SetClip(clip);
  }
}

// Drops at_target_ without calling it, so an interrupted spring doesn't report an arrival.
void Scroll::Stop() {
  doing_ = Doing::Nothing;
  speed_ = {};
  at_target_ = nullptr;
}

void Scroll::MoveTo(Vec2 position) {
  Stop();
  MoveRelative(position - object().position().xy());
}

void Scroll::Reset() {
  MoveTo(home_.value_or(object().position().xy()));
  ShowInBar();
}

void Scroll::SetValue(float value) {
  const Ends ends = FindEnds();
  MoveTo(ends.first + Allowed((ends.last - ends.first) * value));
}

void Scroll::SpringTo(Vec2 position, float strength, std::function<void()> end) {
  Stop();
  doing_ = Doing::Springing;
  target_ = position;
  strength_ = strength;
  at_target_ = std::move(end);
}

void Scroll::Settle() {
  // A glide at speed 0 just draws the content back inside its ends. A running spring isn't
  // disturbed.
  if (doing_ == Doing::Nothing) doing_ = Doing::Gliding;
}

Vec2 Scroll::Allowed(Vec2 way) const {
  return {direction_ == Direction::Vertical ? 0 : way.x, direction_ == Direction::Horizontal ? 0 : way.y};
}

// --- touches ---

void Scroll::Hold() {
  // doing_ stays as it is: its movement pauses while the finger holds, and after a tap without a
  // drag a spring goes on.
  is_held_ = true;
  is_dragged_ = false;
  dragged_ = speed_ = {};
}

// The larger component decides, and vertical wins a tie. Content that fits has equal ends and
// refuses, which lets Touches offer the drag to an outer scroll.
bool Scroll::Wants(Vec2 way) const {
  if (!enabled() || !object().IsActive()) return false;
  const Ends ends = FindEnds();
  const bool across = direction_ != Direction::Vertical && ends.first.x != ends.last.x;
  const bool along = direction_ != Direction::Horizontal && ends.first.y != ends.last.y;
  return std::abs(way.x) > std::abs(way.y) ? across : along;
}

void Scroll::BeginDrag() {
  Stop();
  is_dragged_ = true;
  start();
}

void Scroll::Drag(Vec2 way) {
  if (!enabled()) return;
  way = Allowed(way);
  // Beyond its ends, the content follows the finger less and less.
  const Ends ends = FindEnds();
  // Inward steps count in full, outward ones less: 80 units beyond an end, a step of 10 becomes 10
  // / 1.5 * 0.6 = 4.
  const auto hold_back = [](float now, float low, float high, float step) {
    const float beyond = now < low ? low - now : now > high ? now - high : 0;
    const bool goes_out = (now < low && step < 0) || (now > high && step > 0);
    return goes_out ? step / (1 + beyond / kStretch) * 0.6f : step;
  };
  const Vec2 now = object().position().xy();
  way = {hold_back(now.x, ends.last.x, ends.first.x, way.x),
         hold_back(now.y, ends.first.y, ends.last.y, way.y)};
  dragged_ += way;
  MoveRelative(way);
}

void Scroll::EndDrag() {
  if (!is_held_) return;
  is_held_ = false;
  if (!std::exchange(is_dragged_, false)) return;
  // Set before the event, so that a listener that calls SpringTo or MoveTo replaces the glide.
  doing_ = Doing::Gliding;
  end();
}

void Scroll::Wheel(float notches) {
  if (!enabled()) return;
  const Ends ends = FindEnds();
  const Vec2 now = object().position().xy();
  // A notch of +1 moves 90 units towards the beginning, which is down in y and right in x.
  const float step = -notches * kWheelStep;
  Vec2 to = now;
  if (direction_ == Direction::Horizontal) {
    to.x = std::clamp(now.x - step, ends.last.x, ends.first.x);
  } else {
    to.y = std::clamp(now.y + step, ends.first.y, ends.last.y);
  }
  MoveTo(to);
}

// --- each frame ---

void Scroll::OnFrame(float) {
  // While at rest, the bar needs to follow added and removed rows only now and then.
  const bool is_resting = !is_held_ && doing_ == Doing::Nothing;
  if (!is_resting || TheClock().Frame() % 10 == 0) ShowInBar();
  if (is_resting) return;

  const float seconds = TheClock().UnscaledDelta();
  // At 60 frames per second, 10 units per frame bring the speed to 240, 384, 470 and on towards
  // 600. If the finger rests before it is lifted, the speed fades again.
  if (is_held_) {
    // The speed after release: mostly that of the last frames.
    if (seconds > 0) speed_ = speed_ * 0.6f + dragged_ * (0.4f / seconds);
    dragged_ = {};
  } else if (doing_ == Doing::Springing) {
    const Vec2 left = target_ - object().position().xy();
    if (left.Length() > 0.5f) {
      MoveRelative(left * (1 - Kept(strength_, seconds)));
    } else {
      MoveRelative(left);
      // This and at_target_ are reset before the call, since `end` may start the next spring.
      doing_ = Doing::Nothing;
      if (const auto end = std::exchange(at_target_, nullptr)) end();
    }
  } else if (doing_ == Doing::Gliding) {
    const Ends ends = FindEnds();
    const Vec2 now = object().position().xy();
    const Vec2 inside{std::clamp(now.x, ends.last.x, ends.first.x),
                      std::clamp(now.y, ends.first.y, ends.last.y)};
    const Vec2 back = Allowed(inside - now);
    const auto slow = [&](float speed, float beyond) {
      speed *= Kept(beyond == 0 ? kFriction : kFrictionOutside, seconds);
      return std::abs(speed) < kSlowest ? 0 : speed;
    };
    speed_ = {slow(speed_.x, back.x), slow(speed_.y, back.y)};
    // Rest needs both: no speed left, and less than half a unit to go back, which is made up in
    // one step.
    const bool is_over = speed_ == Vec2{} && back.Length() < 0.5f;
    MoveRelative(is_over ? back : speed_ * seconds + back * (1 - Kept(kReturn, seconds)));
    if (is_over) doing_ = Doing::Nothing;
  }
}

}  // namespace engine
