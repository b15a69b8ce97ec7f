#pragma once
// Draws layouts as pictures, for designers.

#include <string_view>

#include "engine/draw/pixels.h"

namespace engine {

// Draws a layout with its sample data, 640 x 1136 units at `scale` pixels per unit, without running code of
// the game. Needs an App without a window. Mistakes are logged.
Pixels DrawLayout(std::string_view path, float scale = 1);

}  // namespace engine
