#pragma once
// Figures of the café as still pictures.

#include <string>
#include <string_view>
#include <vector>

#include "engine/figure/rig.h"
#include "tools/picture/drawing.h"

namespace tools {

// What is painted on a figure's sheet: a whole sheet (no cell), or the picture of a costume part.
struct SheetPart {
  std::string cell;
  Drawing drawing;
};

// The sheet at `zoom` times its size. Throws std::runtime_error for a cell that the rig doesn't have.
Picture PaintSheet(const engine::Rig& rig, const std::vector<SheetPart>& parts, int zoom);

// The figure at a second of an animation. `view` is what the picture shows, in the figure's units, y up;
// its origin is 80 above the soles.
Picture PaintFigure(const engine::Rig& rig, const Picture& sheet, std::string_view animation, float time,
                    const engine::Rect& view, int width, int height);

}  // namespace tools
