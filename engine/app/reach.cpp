#include "engine/app/reach.h"

#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"

namespace engine {
namespace {

// Calls `what` with the visible objects of that name, in the order of the tree, until it answers true.
template <typename What>
bool AnyVisible(std::string_view name, What what) {
  const auto walk = [&](const auto& self, Object& object) -> bool {
    if (!object.IsActiveItself()) return false;
    if (object.name() == name && object.TotalAlpha() > 0 && what(object)) return true;
    return std::ranges::any_of(object.children(), [&](const auto& child) { return self(self, *child); });
  };
  return std::ranges::any_of(World::Inst().roots(), [&](const auto& root) { return walk(walk, *root); });
}

// The object's touch area, if a finger in its middle would reach it.
TouchArea* Reach(Object& object, Vec2& pixel) {
  auto* area = object.GetBelow<TouchArea>();
  if (!area) return nullptr;
  const Rect box = area->Box();
  const Vec3 middle = area->object().ToWorld() * Vec3{box.Center().x, box.Center().y, 0};
  pixel = Camera::ViewOf(object).ToPixel(middle.xy());
  return Touches::AreaAt(pixel) == area ? area : nullptr;
}

}  // namespace

bool CanBeSeen(std::string_view name) {
  return AnyVisible(name, [](Object&) { return true; });
}

bool CanBeTouched(std::string_view name, Vec2& pixel) {
  return AnyVisible(name, [&](Object& object) { return Reach(object, pixel) != nullptr; });
}

TouchArea* FindTouchable(std::string_view name) {
  TouchArea* found = nullptr;
  Vec2 pixel;
  AnyVisible(name, [&](Object& object) { return (found = Reach(object, pixel)) != nullptr; });
  return found;
}

}  // namespace engine
