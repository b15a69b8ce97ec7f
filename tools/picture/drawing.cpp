/*
 * Parses the SVG text of drawings with librsvg and paints them with cairo. Paint stretches the cut
 * over the whole picture, then renders the drawings in turn, each at the origin of its own canvas
 * plus its shift. A drawing that can't be parsed or rendered, or that has no viewBox, ends in a
 * Mistake with its file name.
 */
#include "tools/picture/drawing.h"

#include <librsvg/rsvg.h>

#include <cstdlib>
#include <memory>
#include <string_view>

#include "tools/build/mistakes.h"
#include "tools/picture/pen.h"

namespace tools {
namespace {

struct Free {
  void operator()(RsvgHandle* handle) const { g_object_unref(handle); }
};
using Handle = std::unique_ptr<RsvgHandle, Free>;

[[noreturn]] void Fail(const Drawing& drawing, GError* error) {
  const std::string reason = error ? error->message : "can't be drawn";
  g_clear_error(&error);
  constexpr std::string_view kLine = " on line ";
  const size_t at = reason.find(kLine);
  throw Mistake(drawing.file, at == std::string::npos ? 1 : std::atoi(&reason[at + kLine.size()]), reason);
}

Handle Open(const Drawing& drawing) {
  const auto size = static_cast<gssize>(drawing.svg.size());
  // The stream points to the text instead of copying it, so the drawing must stay unchanged until
  // the handle has been read.
  GInputStream* stream = g_memory_input_stream_new_from_data(drawing.svg.data(), size, nullptr);
  // Paths of other drawings are relative to this file; librsvg allows none above its folder.
  GFile* place = g_file_new_for_path((drawing.folder / "drawing.svg").c_str());
  GError* error = nullptr;
  Handle handle(rsvg_handle_new_from_stream_sync(stream, place, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error));
  g_object_unref(place);
  g_object_unref(stream);
  if (!handle) Fail(drawing, error);
  return handle;
}

engine::Rect CanvasOf(const Drawing& drawing, const Handle& handle) {
  gboolean has_width, has_height, has_box;
  RsvgLength width, height;
  RsvgRectangle box;
  rsvg_handle_get_intrinsic_dimensions(handle.get(), &has_width, &width, &has_height, &height, &has_box,
                                       &box);
  // Only the viewBox counts. The width and height of the svg element are queried because they come
  // with it, and then ignored.
  if (!has_box || box.width <= 0 || box.height <= 0)
    throw Mistake(drawing.file, 1, "the drawing has no viewBox");
  return {static_cast<float>(box.x), static_cast<float>(box.y), static_cast<float>(box.width),
          static_cast<float>(box.height)};
}

}  // namespace

engine::Rect CanvasOf(const Drawing& drawing) {
  return CanvasOf(drawing, Open(drawing));
}

Picture Paint(const std::vector<Drawing>& drawings, const engine::Rect& cut, int width, int height) {
  Picture picture(width, height);
  const Pen pen(picture);
  // Cairo applies the later call first: with a cut at x = 10, 50 wide, and a width of 100 pixels,
  // x = 35 becomes 25 and then pixel 50.
  cairo_scale(pen, width / cut.width, height / cut.height);
  cairo_translate(pen, -cut.x, -cut.y);
  for (const Drawing& drawing : drawings) {
    const Handle handle = Open(drawing);
    const engine::Rect canvas = CanvasOf(drawing, handle);
    // As large as the viewBox, so that librsvg doesn't scale the drawing and its units stay those
    // of the cut.
    const RsvgRectangle place{canvas.x + drawing.shift.x, canvas.y + drawing.shift.y, canvas.width,
                              canvas.height};
    GError* error = nullptr;
    if (!rsvg_handle_render_document(handle.get(), pen, &place, &error)) Fail(drawing, error);
  }
  return picture;
}

}  // namespace tools
