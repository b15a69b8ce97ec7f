/*
 * Plays tweens on a clock of their own. Start resets the clock, and OnFrame adds each frame's
 * time, takes off the delay and turns the rest into a share from 0 to 1. ShowAt eases that share,
 * and the kinds at the end of the file read and write the animated property.
 */
#include "engine/ui/tween.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/widget.h"
#include "engine/object/description.h"

namespace engine {

ELEMENT("tween position", TweenPosition)
ELEMENT("tween scale", TweenScale)
ELEMENT("tween turn", TweenTurn)
ELEMENT("tween alpha", TweenAlpha)
ELEMENT("tween colour", TweenColour)
ELEMENT("tween size", TweenSize)

void Tween::Describe(Description& d) {
  d.Fields<&Tween::time_, &Tween::delay_, &Tween::ease_, &Tween::loop_>();
  d.Field("run", &Tween::runs_by_itself_);
  d.Fields<&Tween::end>();
}

void Tween::OnLayout() {
  // OnEnable ignores a tween until this flag is set, so an object that is already active needs the
  // call by hand below.
  is_of_layout_ = true;
  if (object().IsActive()) OnEnable();
}

void Tween::OnEnable() {
  if (is_of_layout_ && runs_by_itself_) Play();
}

void Tween::Start(bool backwards) {
  is_playing_ = true;
  is_backwards_ = backwards;
  passed_ = 0;
  // The start value is also shown during the delay, unless an earlier tween of the same type is on the
  // object.
  const auto first = std::ranges::find_if(
      object().components(), [this](const auto& component) { return &component->type() == &type(); });
  // With a delay, the first tween of a type on the object shows its start value now. A later one
  // waits, or it would overwrite what the earlier one is showing.
  has_begun_ = delay_ <= 0 || first->get() == this;
  if (!has_begun_) return;
  Begin();
  ShowAt(0);
}

void Tween::OnFrame(float delta) {
  if (!is_playing_) return;
  passed_ += delta;
  const float passed = passed_ - delay_;
  if (passed < 0) return;
  if (!has_begun_) {
    has_begun_ = true;
    // Unset ends are read only now, so they pick up what an earlier tween left behind.
    Begin();
  }
  // A time of zero counts as one full round, which avoids the division and ends even a loop at
  // once.
  const float rounds = time_ > 0 ? passed / time_ : 1;
  if (loop_ == Loop::No || time_ <= 0) {
    ShowAt(std::min(rounds, 1.f));
    if (rounds < 1) return;
    // Cleared before the event, so that a handler of `end` can call Play again.
    is_playing_ = false;
    end();
  } else {
    const float share = std::fmod(rounds, 1.f);
    // Odd rounds run backwards: with a time of 2, 3.5 seconds make 1.75 rounds, a share of 0.75,
    // shown as 0.25.
    const bool goes_back = loop_ == Loop::Pingpong && std::fmod(rounds, 2.f) >= 1;
    ShowAt(goes_back ? 1 - share : share);
  }
}

// --- kinds ---

void TweenPosition::Describe(Description& d) {
  Tween::Describe(d);
  d.Fields<&TweenPosition::from_, &TweenPosition::to_>();
}

void TweenAlpha::Describe(Description& d) {
  Tween::Describe(d);
  d.Fields<&TweenAlpha::from_, &TweenAlpha::to_>();
}

void TweenColour::Describe(Description& d) {
  Tween::Describe(d);
  d.Fields<&TweenColour::from_, &TweenColour::to_>();
}

void TweenSize::Describe(Description& d) {
  Tween::Describe(d);
  d.Fields<&TweenSize::from_, &TweenSize::to_>();
}

void TweenScale::Describe(Description& d) {
  Tween::Describe(d);
  d.Field<ReadScale>("from", &TweenScale::from_);
  d.Field<ReadScale>("to", &TweenScale::to_);
}

void TweenTurn::Describe(Description& d) {
  Tween::Describe(d);
  d.Field<ReadTurn>("from", &TweenTurn::from_);
  d.Field<ReadTurn>("to", &TweenTurn::to_);
}

Colour TweenColour::Now() const {
  const auto* widget = Get<Widget>();
  return widget ? widget->colour() : Colour{};
}

void TweenColour::Set(Colour value) {
  if (auto* widget = Get<Widget>()) widget->SetColour(value);
}

Vec2 TweenSize::Now() const {
  const auto* widget = Get<Widget>();
  return widget ? widget->DrawnSize() : Vec2{};
}

void TweenSize::Set(Vec2 value) {
  if (auto* widget = Get<Widget>()) widget->SetSize(value);
}

}  // namespace engine
