#pragma once
// Renders the drawings of content/art.

#include <filesystem>
#include <string>
#include <vector>

#include "engine/files/pack.h"
#include "tools/picture/picture.h"

namespace tools {

struct Drawing {
  std::string file;              // relative to content/, for mistakes
  std::string svg;               // the file's text
  std::filesystem::path folder;  // the folder of other drawings that it contains
  engine::Vec2 shift;            // its position on the drawing below it, in that one's units, y down
};

// The drawing's canvas in its own units, y down. Throws a Mistake if the file is invalid.
engine::Rect CanvasOf(const Drawing& drawing);

// Renders drawings on top of each other, the first at the bottom, all in the units of the first. `cut` is the
// part of the canvas to render at `width` x `height` pixels.
Picture Paint(const std::vector<Drawing>& drawings, const engine::Rect& cut, int width, int height);

}  // namespace tools
