/*
 * Draws a value as the length of a fill and the place of a knob, and turns a finger's position
 * back into a value. Changes go through Progress::SetValue, which clamps and then calls the
 * virtual Show. Slider::SetValue adds steps and `change`; ShowPart goes round both, so that a
 * scroll can report its position without being moved by it.
 */
#include "engine/ui/slider.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/ui/touches.h"

namespace engine {

ELEMENT("progress", Progress)
ELEMENT("slider", Slider)

// --- showing a value ---

void Progress::Describe(Description& d) {
  d.Fields<&Progress::fill_, &Progress::full_, &Progress::value_, &Progress::min_, &Progress::max_>();
  d.Field("vertical", &Progress::is_vertical_);
}

void Progress::SetValue(float value) {
  value_ = std::clamp(value, min_, max_);
  Show();
}

void Progress::SetRange(float min, float max) {
  min_ = min, max_ = max;
  // Virtual: a slider rounds to its steps again, and sends `change` if the new range moves its
  // value.
  SetValue(value_);
}

Vec2 Progress::Way() const {
  if (full_) return *full_;
  const auto* widget = Get<Widget>();
  return widget ? widget->DrawnSize() : Vec2{};
}

void Progress::Show() {
  if (!fill_) return;
  // Read before the first resize, as the fill's size is overwritten below.
  if (!full_) full_ = fill_->DrawnSize();
  const float share = std::clamp(Share(), 0.f, 1.f);
  fill_->SetEnabled(share > 0);
  if (share > 0) fill_->SetSize(*full_ * (is_vertical_ ? Vec2{1, share} : Vec2{share, 1}));
}

// --- setting it ---

void Slider::Describe(Description& d) {
  Progress::Describe(d);
  d.Fields<&Slider::knob_>();
  d.Field("knob home", &Slider::knob_home_);
  d.Fields<&Slider::steps_, &Slider::change>();
}

void Slider::OnCreate() {
  auto& area = GetOrAdd<TouchArea>();
  area.SetKeepsDrags(true);
  area.press.Add(Bind(this, &Slider::Follow));
  area.drag.Add(Bind(this, &Slider::Follow));
}

void Slider::SetValue(float value) {
  // Rounded first, clamped later: from 0 to 10 in steps of 4, a value of 10 is 2.5 steps, becomes
  // 3 steps or 12, and is clamped back to 10.
  if (steps_ > 0) value = min() + std::round((value - min()) / steps_) * steps_;
  const float before = this->value();
  Progress::SetValue(value);
  if (this->value() != before) change(this->value());
}

void Slider::ShowPart(float value, float share) {
  object().SetAlpha(share < 1 ? 1 : 0);
  if (value == this->value() && share == part_) return;
  part_ = share;
  Progress::SetValue(value);
}

void Slider::Show() {
  Progress::Show();
  if (!knob_) return;
  if (!knob_home_) knob_home_ = knob_->position().xy();
  const Vec2 way = Way();
  Vec2 at = *knob_home_;
  float from_middle = Share() - 0.5f;
  // With a height of 400 and a part of 0.25, the knob is 100 long; at the highest value it lies at
  // -0.375 * 400 = -150 and reaches down to -200, the end of the bar.
  if (part_ < 1) {
    // As long as the visible part, and inside the bar.
    from_middle *= 1 - part_;
    (is_vertical() ? at.y : at.x) = 0;
    if (auto* sprite = knob_->Get<Sprite>()) {
      const Vec2 size = sprite->DrawnSize();
      sprite->SetSize(is_vertical() ? Vec2{size.x, way.y * part_} : Vec2{way.x * part_, size.y});
    }
  }
  at += is_vertical() ? Vec2{0, -from_middle * way.y} : Vec2{from_middle * way.x, 0};
  knob_->SetPosition({at, knob_->position().z});
}

void Slider::Follow() {
  if (!enabled()) return;
  Vec2 finger;
  const View view = Camera::ViewOf(object());
  if (!object().ToWorld().FromScreen(view.ToWorld(TheTouch().position), finger)) return;
  const Vec2 way = Way();
  // The inverse of Show: if a quarter is visible, the knob's middle travels over 400 * 0.75 = 300
  // units.
  const float whole = (is_vertical() ? way.y : way.x) * (part_ < 1 ? 1 - part_ : 1);
  if (whole <= 0) return;
  const float share = (is_vertical() ? -finger.y : finger.x) / whole + 0.5f;
  SetValue(min() + (max() - min()) * std::clamp(share, 0.f, 1.f));
}

}  // namespace engine
