#pragma once
// Where a finger reaches what it looks for.

#include <string_view>
#include <vector>

#include "engine/object/matrix.h"

namespace engine {

class TouchArea;

// Whether an object of that name can be seen.
bool CanBeSeen(std::string_view name);
// Whether a finger reaches a visible object of that name, and at which pixel.
bool CanBeTouched(std::string_view name, Vec2& pixel);
// The same for whoever needs the place as a whole; null if none is reached.
TouchArea* FindTouchable(std::string_view name);

// All areas in whose middle a finger reaches them, in the order of the tree.
struct Touchable {
  TouchArea* area;
  Vec2 pixel;
};
std::vector<Touchable> AllTouchable();

}  // namespace engine
