#pragma once
// Drawings of content/art as pictures.

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/files/pack.h"
#include "tools/picture/picture.h"

namespace tools {

// An SVG file and what the builder does with its colours.
struct Drawing {
  std::string svg;                              // the file's text
  std::map<std::string, std::string> recolour;  // "#A8643C" -> "#F0B45A"
};

// The drawing's canvas in its own units, y down. Throws std::runtime_error with a reason for a broken file.
engine::Rect CanvasOf(const Drawing& drawing);

// Paints drawings over each other, the first at the bottom, all in the units of the first. `cut` is the part
// of the canvas that is wanted; it becomes `width` x `height` pixels.
Picture Paint(const std::vector<Drawing>& drawings, const engine::Rect& cut, int width, int height);

}  // namespace tools
