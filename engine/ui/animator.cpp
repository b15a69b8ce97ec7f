/*
 * Runs animations as a state machine. OnLayout derives the parameters from the conditions of the
 * ways, and Begin enters the start state. On a frame, OnFrame first looks for a way to follow;
 * only if none is taken does time advance, making the calls it passes and then posing the objects.
 * Changes of state go through Enter, whose counter lets CallBetween notice that an event has
 * switched the state.
 */
#include "engine/ui/animator.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"

namespace engine {
namespace {

bool ReadScales(std::string_view text, Keys<Vec3>& keys, TextContext& context) {
  return keys.Read(text, ReadScale, context);
}
bool ReadTurns(std::string_view text, Keys<Vec3>& keys, TextContext& context) {
  return keys.Read(text, ReadTurn, context);
}

}  // namespace

ELEMENT("animator", Animator)

void Animator::Describe(Description& d) {
  d.Fields<&Animator::start_>();
  d.Field("state", &Animator::states_);
  d.Field("go", &Animator::ways_);
  d.Fields<&Animator::speed_>();
}

void Animator::State::Describe(Description& d) {
  d.Fields<&State::name, &State::next, &State::time, &State::loop>();
  d.Field("move", &State::moves);
  d.Field("call", &State::calls);
}

void Animator::Call::Describe(Description& d) {
  d.Fields<&Call::at>();
  d.Field("do", &Call::event);
}

void Animator::Way::Describe(Description& d) {
  d.Fields<&Way::from, &Way::to, &Way::when>();
}

void Animator::Move::Describe(Description& d) {
  d.Fields<&Move::of, &Move::ease, &Move::at, &Move::size>();
  d.Field<ReadScales>("scale", &Move::scale);
  d.Field<ReadTurns>("turn", &Move::turn);
  d.Fields<&Move::alpha, &Move::tint, &Move::picture, &Move::active>();
}

void Animator::Move::Show(float time) const {
  Object* object = of.get();
  if (!object) return;
  // Keys hold only x and y, so the object's own z is passed along to survive the move.
  if (!at.IsEmpty()) object->SetPosition({at.At(time, ease), object->position().z});
  if (!scale.IsEmpty()) object->SetScale(scale.At(time, ease));
  if (!turn.IsEmpty()) object->SetTurn(turn.At(time, ease));
  if (!alpha.IsEmpty()) object->SetAlpha(alpha.At(time, ease));
  if (!size.IsEmpty() || !tint.IsEmpty()) {
    auto* widget = object->Get<Widget>();
    if (widget && !size.IsEmpty()) widget->SetSize(size.At(time, ease));
    if (widget && !tint.IsEmpty()) widget->SetColour(tint.At(time, ease));
  }
  if (!picture.IsEmpty()) {
    auto* sprite = object->Get<Sprite>();
    const PicturePtr now = picture.At(time, ease);
    if (sprite && sprite->picture() != now) sprite->SetPicture(now);
  }
  if (!active.IsEmpty()) object->SetActive(active.At(time, ease));
}

// --- states ---

void Animator::OnLayout() {
  // The conditions declare the parameters: "Open" makes a trigger, "Happy=yes" a flag, "Level=3" a
  // number. If a name occurs again, emplace keeps its first kind.
  for (const Way& way : ways_) {
    const size_t equals = way.when.find('=');
    const std::string name = way.when.substr(0, equals);
    const std::string_view value =
        equals == way.when.npos ? "" : std::string_view(way.when).substr(equals + 1);
    const bool is_flag = value == "yes" || value == "no";
    if (!name.empty()) {
      values_.emplace(name, Value{value.empty() ? Parameter::Trigger
                                  : is_flag     ? Parameter::Flag
                                                : Parameter::Number});
    }
  }
  is_of_layout_ = true;
  if (object().IsActive()) Begin();
}

void Animator::OnEnable() {
  // Before OnLayout the parameters don't exist yet, so being enabled must not start anything;
  // OnLayout does that itself.
  if (is_of_layout_) Begin();
}

void Animator::Begin() {
  for (auto& [name, value] : values_) value.now = 0;
  // If no state has the start name, the first state is used.
  if (!Play(start_) && !states_.empty()) Enter(0, 0);
}

bool Animator::Play(std::string_view state, float share) {
  const auto found = std::ranges::find(states_, state, &State::name);
  if (found == states_.end()) return false;
  Enter(static_cast<size_t>(found - states_.begin()), share * found->time);
  return true;
}

void Animator::Rewind() {
  if (!states_.empty()) Enter(now_, 0);
}

void Animator::Enter(size_t state, float time) {
  now_ = state;
  const float length = states_[state].time;
  // Entering a 2-second loop at second 5 gives 2 rounds and second 1. A length of 0 must not reach
  // the division.
  rounds_ = states_[state].loop && length > 0 ? std::floor(time / length) : 0;
  time_ = time - rounds_ * length;
  is_fresh_ = true;
  ++entered_;
  Show();
}

void Animator::Show() const {
  for (const Move& move : states_[now_].moves) move.Show(time_);
}

const std::string& Animator::state() const {
  static const std::string kNone;
  return states_.empty() ? kNone : states_[now_].name;
}

float Animator::Length() const {
  return states_.empty() ? 0 : states_[now_].time;
}

float Animator::Share() const {
  const float length = Length();
  // A state without length counts as finished, so a way without a condition can leave it at once.
  return length <= 0 ? 1 : rounds_ + time_ / length;
}

void Animator::OnFrame(float delta) {
  if (states_.empty() || FollowWays()) return;
  const State& state = states_[now_];
  // A fresh state gets past this even with length 0, so that its calls are made once.
  if (time_ >= state.time && !state.loop && !is_fresh_) return;  // it has ended
  float from = time_, to = time_ + delta * speed_;
  // Splits the step at the end of each round. In a 1-second loop at 0.75, a step of 0.5 makes the
  // calls after 0.75 up to 1, then those from 0 to 0.25.
  while (to >= state.time) {
    // After false the animator may be destroyed, so no member may be touched.
    if (!CallBetween(from, state.time, is_fresh_)) return;
    if (state.loop && state.time > 0) {
      ++rounds_;
      to -= state.time;
      from = 0;
      is_fresh_ = true;
      continue;
    }
    time_ = state.time;
    Show();
    // Time left over is dropped: the next state starts at 0. If there is no state of that name,
    // the last pose stays.
    if (!state.next.empty()) Play(state.next);
    return;
  }
  if (!CallBetween(from, to, is_fresh_)) return;
  time_ = to;
  Show();
}

bool Animator::CallBetween(float from, float to, bool with_from) {
  // Cleared before the events run, because an event that enters a state sets it again.
  is_fresh_ = false;
  const Ref<Animator> self = this;
  const int entered = entered_;
  for (size_t i = 0; i < states_[now_].calls.size(); ++i) {
    Call& call = states_[now_].calls[i];
    if (call.at > to || call.at < from || (call.at == from && !with_from)) continue;
    call.event();
    if (!self || entered != entered_) return false;
  }
  return true;
}

// --- ways ---

bool Animator::FollowWays() {
  for (const Way& way : ways_) {
    // A way without a "from" applies in any state but its own target, which it could otherwise
    // restart again and again.
    if (way.from.empty() ? way.to == state() : way.from != state()) continue;
    const size_t equals = way.when.find('=');
    const auto value = values_.find(std::string_view(way.when).substr(0, equals));
    if (value == values_.end()) {
      if (Share() < 1) continue;  // a transition without a condition waits for the end of the state
    } else if (value->second.kind == Parameter::Trigger) {
      if (value->second.now == 0) continue;
      // The trigger is used up here, even if the target state turns out not to exist.
      value->second.now = 0;
    } else {
      const std::string wanted = way.when.substr(equals + 1);
      const float number = wanted == "yes" ? 1 : wanted == "no" ? 0 : std::strtof(wanted.c_str(), nullptr);
      if (value->second.now != number) continue;
    }
    if (Play(way.to)) return true;
  }
  return false;
}

// The setters below look up a name only after this has confirmed its kind, so their find can't
// miss.
Animator::Parameter Animator::KindOf(std::string_view name) const {
  const auto value = values_.find(name);
  return value == values_.end() ? Parameter::None : value->second.kind;
}

void Animator::SetTrigger(std::string_view name) {
  if (KindOf(name) == Parameter::Trigger) values_.find(name)->second.now = 1;
}

void Animator::ResetTrigger(std::string_view name) {
  if (KindOf(name) == Parameter::Trigger) values_.find(name)->second.now = 0;
}

void Animator::SetNumber(std::string_view name, float value) {
  if (KindOf(name) == Parameter::Number) values_.find(name)->second.now = value;
}

void Animator::SetFlag(std::string_view name, bool value) {
  if (KindOf(name) == Parameter::Flag) values_.find(name)->second.now = value ? 1 : 0;
}

}  // namespace engine
