#pragma once
// Drawings of content/art as pictures.

#include <filesystem>
#include <string>
#include <vector>

#include "engine/files/pack.h"
#include "tools/picture/picture.h"

namespace tools {

struct Drawing {
  std::string file;              // below content/, for mistakes
  std::string svg;               // the file's text
  std::filesystem::path folder;  // where other drawings lie that it shows
  engine::Vec2 shift;            // where it lies on the drawing below it, in that one's units, y down
};

// The drawing's canvas in its own units, y down. Throws a Mistake for a broken file.
engine::Rect CanvasOf(const Drawing& drawing);

// Paints drawings over each other, the first at the bottom, all in the units of the first. `cut` is the part
// of the canvas that is wanted; it becomes `width` x `height` pixels.
Picture Paint(const std::vector<Drawing>& drawings, const engine::Rect& cut, int width, int height);

}  // namespace tools
