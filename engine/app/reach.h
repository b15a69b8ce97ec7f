#pragma once
// Finds objects that can be seen or touched.

#include <string_view>
#include <vector>

#include "engine/object/geometry.h"

namespace engine {

class Object;
class TouchArea;

// True if a visible object has this name.
bool CanBeSeen(std::string_view name);
// The same, but returns the object, or null if none is visible.
Object* FindVisible(std::string_view name);
// True if a visible object of this name can be touched; `pixel` is then where.
bool CanBeTouched(std::string_view name, Vec2& pixel);
// The same, but returns the touch area, or null if none can be touched.
TouchArea* FindTouchable(std::string_view name);

// All areas that can be touched in their middle, in the order of the tree.
struct Touchable {
  TouchArea* area;
  Vec2 pixel;
};
std::vector<Touchable> AllTouchable();

}  // namespace engine
