/*
 * Finds the things a tutorial points at and measures them. A Target pairs a search with a measure:
 * Find runs the search and keeps the object, and Box and IsUnder then work on that object. Boxes
 * end up in screen units, whichever camera shows the object.
 */
#include "game/tutorial/target.h"

#include <algorithm>
#include <cmath>

#include "engine/app/reach.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"
#include "game/cafe_map/cafe_furniture.h"

namespace game {
namespace {

// Converts two corners in the world of `thing` to a box in units of the screen.
Rect OnScreen(const Object& thing, Vec2 low, Vec2 high) {
  const View eye = Camera::ViewOf(thing), screen = View::OfScreen();
  const Vec2 a = screen.ToWorld(eye.ToPixel(low)), b = screen.ToWorld(eye.ToPixel(high));
  // The corners may swap places on the way: x values of 50 and -10 give x = -10 and width 60.
  return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)};
}

// The same for a box in the object's own space.
Rect OnScreen(const Object& thing, const Rect& box) {
  const Matrix& place = thing.ToWorld();
  return OnScreen(thing, (place * Vec3{box.x, box.y}).xy(),
                  (place * Vec3{box.x + box.width, box.y + box.height}).xy());
}

}  // namespace

Target Target::Named(std::string name) {
  // The name moves into the lambda, since the search runs after this call has returned.
  const auto search = [name = std::move(name)]() -> Object* {
    TouchArea* area = FindTouchable(name);
    return area ? &area->object() : nullptr;
  };
  return Target(search, [](const Object& thing) { return OnScreen(thing, thing.Get<TouchArea>()->Box()); });
}

Target Target::Seen(std::string name) {
  const auto search = [name = std::move(name)] { return FindVisible(name); };
  return Target(search, [](const Object& thing) { return OnScreen(thing, thing.Get<Widget>()->Box()); });
}

Target Target::Stove() {
  const auto search = []() -> Object* {
    for (const auto* piece : TheWorld().FindComponents<CafeFurniture>()) {
      const bool is_stove = piece->Record().category == state::FurnitureCategory::Stove;
      if (is_stove && piece->object().IsActive()) return &piece->object();
    }
    return nullptr;
  };
  return Target(search, [](const Object& stove) {
    const Vec2 foot = stove.WorldPosition().xy();
    // 124 wide and 215 high in the stove's world, with the foot 35 above the lower edge.
    return OnScreen(stove, foot + Vec2{-62, -35}, foot + Vec2{62, 180});
  });
}

bool Target::Find() {
  // Searches again when the object is gone or inactive; otherwise keeps the one it has.
  if (!thing_ || !thing_->IsActive()) thing_ = search_();
  return static_cast<bool>(thing_);
}

bool Target::IsUnder(Vec2 pixel) const {
  const TouchArea* area = Touches::AreaAt(pixel);
  // Climbs through the parents, so a touch area on a child counts as the target too. While thing_
  // is null, nothing matches.
  for (const Object* object = area ? &area->object() : nullptr; object; object = object->parent()) {
    if (thing_ == object) return true;
  }
  return false;
}

}  // namespace game
