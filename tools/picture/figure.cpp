/*
 * Composes the sheet of a figure from drawings, and poses figures with such a sheet. PaintSheet
 * renders each part at the size of its cell and copies it there. PaintFigure asks the rig for the
 * posed parts at a time and paints them in that order, so later ones cover earlier ones.
 */
#include "tools/picture/figure.h"

#include <algorithm>
#include <stdexcept>

#include "tools/picture/pen.h"

namespace tools {

Picture PaintSheet(const engine::Rig& rig, const std::vector<SheetPart>& parts, int zoom) {
  Picture sheet(static_cast<int>(rig.sheet_size().x) * zoom, static_cast<int>(rig.sheet_size().y) * zoom);
  const engine::Rect whole{0, 0, rig.sheet_size().x, rig.sheet_size().y};
  for (const auto& [name, drawing] : parts) {
    // A part without a name covers the whole sheet, so it has to come before the parts that
    // replace single cells.
    const engine::Rect* cell = name.empty() ? &whole : rig.Cell(name);
    if (!cell) throw std::runtime_error("the rig has no cell " + name);
    const Picture part = Paint({drawing}, CanvasOf(drawing), static_cast<int>(cell->width) * zoom,
                               static_cast<int>(cell->height) * zoom);
    for (int y = 0; y < part.height; ++y) {
      const int left = static_cast<int>(cell->x) * zoom, top = static_cast<int>(cell->y) * zoom;
      // Copies instead of blending: transparent pixels also replace what was there.
      std::copy_n(&part.pixels[static_cast<size_t>(y) * part.width], part.width, &sheet.At(left, top + y));
    }
  }
  return sheet;
}

Picture PaintFigure(const engine::Rig& rig, const Picture& sheet, std::string_view animation, float time,
                    const engine::Rect& view, int width, int height) {
  Picture picture(width, height);
  const Source source(sheet);
  const Pen pen(picture);
  // The negative factor turns y up. With a view from y = -90, 165 high, and as many pixels, y = 75
  // lands on row 0 and y = -90 on row 165.
  cairo_scale(pen, width / view.width, -height / view.height);
  cairo_translate(pen, -view.x, -view.y - view.height);
  // Pixels for each unit of the rig's sheet, 2 for a sheet painted at zoom 2.
  const double zoom = sheet.width / rig.sheet_size().x;
  std::vector<engine::PosedPart> parts;
  for (const engine::Rig::Root& root : rig.roots()) {
    const engine::Rig::Animation* played = root.Find(animation);
    if (!played) throw std::runtime_error("the rig has no animation " + std::string(animation));
    root.Pose(*played, time, parts);
    for (const engine::PosedPart& part : parts) {
      cairo_save(pen);
      const engine::Matrix& m = part.place;
      const cairo_matrix_t place{m.right.x, m.right.y, m.up.x, m.up.y, m.shift.x, m.shift.y};
      cairo_transform(pen, &place);
      cairo_rectangle(pen, part.box.x, part.box.y, part.box.width, part.box.height);
      cairo_clip(pen);
      // From here on, coordinates are pixels of the sheet, y down.
      cairo_translate(pen, part.flipped ? part.box.x + part.box.width : part.box.x,
                      part.box.y + part.box.height);
      // The width gives the scale for both directions.
      const double pixel = part.box.width / part.area.width;
      // A flipped part starts at the right edge of its box and runs to the left.
      cairo_scale(pen, part.flipped ? -pixel : pixel, -pixel);
      cairo_translate(pen, -part.area.x, -part.area.y);
      cairo_scale(pen, 1 / zoom, 1 / zoom);
      // Cairo fixes the source's position by the transformation at this moment, so this has to
      // follow the calls above.
      cairo_set_source_surface(pen, source, 0, 0);
      cairo_paint_with_alpha(pen, part.alpha);
      // Also lifts the clip, which would otherwise cut the next part.
      cairo_restore(pen);
    }
  }
  return picture;
}

}  // namespace tools
