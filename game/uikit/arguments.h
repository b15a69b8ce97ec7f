#pragma once
// Values that a scene or a page of a window is opened with.

#include <any>
#include <vector>

#include "game/names.h"

namespace game {

// Each scene and page says what it understands.
using Arguments = std::vector<std::any>;

// The argument at a place, if there is one and it is a T; else null.
template <typename T>
const T* Argument(const Arguments& arguments, size_t place) {
  return place < arguments.size() ? std::any_cast<T>(&arguments[place]) : nullptr;
}

}  // namespace game
