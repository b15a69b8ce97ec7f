#pragma once
// Animated changes, which a routine can await:
//
//   window.SetScale({});
//   co_await Motion(0.2f, ScaleTo(window, {1, 1, 1}, ease::BackOut));          // one after the other
//   co_await Motion(0.5f, MoveTo(window, kBelow), FadeTo(window, 0));            // side by side
//   co_await Motion(1, [&](float share) { score.SetText(Share(share)); });      // whatever else changes
//
// Use Start(Motion(…)) to run one without waiting for it. For motions that start with the layout and never
// end, use a <tween> in the layout.

#include <concepts>

#include "engine/object/clock.h"
#include "engine/object/easing.h"
#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Calls each change in every frame with a share that grows from 0 to exactly 1 within `seconds`.
template <std::invocable<float>... Changes>
Routine Motion(float seconds, Changes... changes) {
  for (float passed = 0; passed < seconds; passed += TheClock().Delta()) {
    (changes(passed / seconds), ...);
    co_await NextFrame();
  }
  (changes(1.f), ...);
}

namespace details {

template <typename Value>
auto Change(Object& object, Value from, Value to, Ease ease, void (Object::*set)(Value)) {
  return [object = Ref(object), from, to, ease, set](float share) {
    if (object) ((*object).*set)(from + (to - from) * ease(share));
  };
}

}  // namespace details

// Changes of an object, starting from its state when they are created. They do nothing once it is gone.
inline auto MoveTo(Object& object, Vec3 place, Ease ease = ease::Linear) {
  return details::Change<Vec3>(object, object.position(), place, ease, &Object::SetPosition);
}
inline auto ScaleTo(Object& object, Vec3 scale, Ease ease = ease::Linear) {
  return details::Change<Vec3>(object, object.scale(), scale, ease, &Object::SetScale);
}
inline auto TurnTo(Object& object, Vec3 degrees, Ease ease = ease::Linear) {
  return details::Change<Vec3>(object, object.turn(), degrees, ease, &Object::SetTurn);
}
inline auto FadeTo(Object& object, float alpha, Ease ease = ease::Linear) {
  return details::Change<float>(object, object.alpha(), alpha, ease, &Object::SetAlpha);
}

}  // namespace game
