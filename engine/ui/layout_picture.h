#pragma once
// Pictures of layouts as their designers see them.

#include <string_view>

#include "engine/draw/pixels.h"

namespace engine {

// Draws a layout with its samples, 640 x 1136 units at `scale` pixels each. Nothing of the game runs in it.
// Needs an App without a window; mistakes go to the log.
Pixels DrawLayout(std::string_view path, float scale = 1);

}  // namespace engine
