/*
 * Walks the object tree to find what can be seen, and asks Touches which of it a finger would hit.
 * The public functions are all built on AnyVisible, whose callback stops the walk by returning
 * true. For touches, Reach tests one point, the middle of an area.
 */
#include "engine/app/reach.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"

namespace engine {
namespace {

// Calls `what` with the visible objects, in the order of the tree, until it returns true.
template <typename What>
bool AnyVisible(What what) {
  const auto walk = [&](const auto& self, Object& object) -> bool {
    // An inactive object hides everything below it, while a transparent one is only passed over
    // itself and its children are still searched.
    if (!object.IsActiveItself()) return false;
    if (object.TotalAlpha() > 0 && what(object)) return true;
    return std::ranges::any_of(object.children(), [&](const auto& child) { return self(self, *child); });
  };
  // The lambda is passed to itself because it can't call itself by name.
  return std::ranges::any_of(TheWorld().roots(), [&](const auto& root) { return walk(walk, *root); });
}

template <typename What>
bool AnyVisible(std::string_view name, What what) {
  return AnyVisible([&](Object& object) { return object.name() == name && what(object); });
}

// Returns the area if a finger can touch it in its middle, otherwise null.
TouchArea* Reach(TouchArea* area, Vec2& pixel) {
  if (!area) return nullptr;
  const Vec3 middle = area->object().ToWorld() * Vec3(area->Box().Center());
  pixel = Camera::ViewOf(area->object()).ToPixel(middle.xy());
  // If something else lies over the middle, AreaAt returns that instead. `pixel` is set even then,
  // so it counts only on success.
  return Touches::AreaAt(pixel) == area ? area : nullptr;
}

}  // namespace

bool CanBeSeen(std::string_view name) {
  return FindVisible(name) != nullptr;
}

Object* FindVisible(std::string_view name) {
  Object* found = nullptr;
  AnyVisible(name, [&](Object& object) { return (found = &object) != nullptr; });
  return found;
}

bool CanBeTouched(std::string_view name, Vec2& pixel) {
  // If the first object of this name is covered, the walk goes on to the next one.
  return AnyVisible(name,
                    [&](Object& object) { return Reach(object.GetBelow<TouchArea>(), pixel) != nullptr; });
}

TouchArea* FindTouchable(std::string_view name) {
  TouchArea* found = nullptr;
  Vec2 pixel;
  AnyVisible(name,
             [&](Object& object) { return (found = Reach(object.GetBelow<TouchArea>(), pixel)) != nullptr; });
  return found;
}

std::vector<Touchable> AllTouchable() {
  std::vector<Touchable> all;
  AnyVisible([&](Object& object) {
    for (const auto& component : object.components()) {
      Vec2 pixel;
      if (auto* area = Reach(dynamic_cast<TouchArea*>(component.get()), pixel)) all.push_back({area, pixel});
    }
    // Never stops the walk, so that all objects are visited.
    return false;
  });
  return all;
}

}  // namespace engine
