#pragma once
// Still pictures of figures.

#include <string>
#include <string_view>
#include <vector>

#include "engine/figure/rig.h"
#include "tools/picture/drawing.h"

namespace tools {

// A part of a figure's sheet: a whole sheet (without a cell), or the picture of a costume part.
struct SheetPart {
  std::string cell;
  Drawing drawing;
};

// Renders the sheet at `zoom` times its size. Throws std::runtime_error if the rig doesn't have a cell.
Picture PaintSheet(const engine::Rig& rig, const std::vector<SheetPart>& parts, int zoom);

// Renders the figure at a given second of an animation. `view` is the visible area in the figure's units, y
// up; its origin is 80 above the soles.
Picture PaintFigure(const engine::Rig& rig, const Picture& sheet, std::string_view animation, float time,
                    const engine::Rect& view, int width, int height);

}  // namespace tools
