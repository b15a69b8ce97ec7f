/*
 * Makes a scroll come to rest with a child in its middle. When the scroll reports its end,
 * Recenter picks the active child nearest to MiddleToBe and CenterOn springs to it.
 */
#include "engine/ui/center_on_child.h"

#include "engine/object/description.h"

namespace engine {

void CenterOnChild::Describe(Description& d) {
  d.Fields<&CenterOnChild::strength_, &CenterOnChild::changed>();
}

void CenterOnChild::OnStart() {
  if (Scroll* scroll = this->scroll()) scroll->end.Add(Bind(this, &CenterOnChild::Recenter));
}

Vec2 CenterOnChild::MiddleToBe() const {
  const Scroll* scroll = this->scroll();
  return scroll ? (scroll->object().ToWorld() * Vec3(scroll->Window().Center() - scroll->Glide())).xy()
                : Vec2{};
}

void CenterOnChild::CenterOn(Object& child) {
  Scroll* scroll = this->scroll();
  if (!scroll) return;
  const Matrix& place = scroll->object().ToWorld();
  Vec2 row;
  if (!place.FromScreen(child.WorldPosition().xy(), row)) return;
  // With the window's centre at y 0 and the child at -200, the content has to move by 200, as far
  // as Allowed permits.
  scroll->SpringTo(scroll->object().position().xy() + scroll->Allowed(scroll->Window().Center() - row),
                   strength_);
  if (centered_ == &child) return;
  // Stored before the event, so a handler that centres the same child again doesn't raise it
  // twice.
  centered_ = child;
  changed(child);
}

void CenterOnChild::Recenter() {
  const Vec2 middle = MiddleToBe();
  Object* nearest = nullptr;
  float least = 0;
  for (const auto& child : object().children()) {
    const float distance = (child->WorldPosition().xy() - middle).Length();
    // On equal distance the earlier child stays.
    if (!child->IsActive() || (nearest && distance >= least)) continue;
    nearest = child.get();
    least = distance;
  }
  if (nearest) CenterOn(*nearest);
}

}  // namespace engine
