#include "tools/picture/drawing.h"

#include <cairo.h>
#include <librsvg/rsvg.h>

#include <stdexcept>

#include "base/text.h"

namespace tools {
namespace {

struct Free {
  void operator()(RsvgHandle* handle) const { g_object_unref(handle); }
  void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
  void operator()(cairo_t* pen) const { cairo_destroy(pen); }
};
using Handle = std::unique_ptr<RsvgHandle, Free>;

[[noreturn]] void Fail(GError* error) {
  const std::string reason = error ? error->message : "can't be drawn";
  g_clear_error(&error);
  throw std::runtime_error(reason);
}

Handle Open(const Drawing& drawing) {
  std::string svg = drawing.svg;
  for (const auto& [from, to] : drawing.recolour) svg = base::Replace(std::move(svg), from, to);
  GInputStream* stream =
      g_memory_input_stream_new_from_data(svg.data(), static_cast<gssize>(svg.size()), nullptr);
  GError* error = nullptr;
  Handle handle(
      rsvg_handle_new_from_stream_sync(stream, nullptr, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error));
  g_object_unref(stream);
  if (!handle) Fail(error);
  return handle;
}

engine::Rect CanvasOf(const Handle& handle) {
  gboolean has_width, has_height, has_box;
  RsvgLength width, height;
  RsvgRectangle box;
  rsvg_handle_get_intrinsic_dimensions(handle.get(), &has_width, &width, &has_height, &height, &has_box,
                                       &box);
  if (!has_box) throw std::runtime_error("the drawing has no viewBox");
  return {static_cast<float>(box.x), static_cast<float>(box.y), static_cast<float>(box.width),
          static_cast<float>(box.height)};
}

}  // namespace

engine::Rect CanvasOf(const Drawing& drawing) {
  return CanvasOf(Open(drawing));
}

Picture Paint(const std::vector<Drawing>& drawings, const engine::Rect& cut, int width, int height) {
  Picture picture(width, height);
  const std::unique_ptr<cairo_surface_t, Free> surface(
      cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(picture.pixels.data()),
                                          CAIRO_FORMAT_ARGB32, width, height, width * 4));
  const std::unique_ptr<cairo_t, Free> pen(cairo_create(surface.get()));
  cairo_scale(pen.get(), width / cut.width, height / cut.height);
  cairo_translate(pen.get(), -cut.x, -cut.y);
  for (const Drawing& drawing : drawings) {
    const Handle handle = Open(drawing);
    const engine::Rect canvas = CanvasOf(handle);
    const RsvgRectangle place{canvas.x, canvas.y, canvas.width, canvas.height};
    GError* error = nullptr;
    if (!rsvg_handle_render_document(handle.get(), pen.get(), &place, &error)) Fail(error);
  }
  cairo_surface_flush(surface.get());
  return picture;
}

}  // namespace tools
