#pragma once
// cairo on our pictures; both clean up after themselves.

#include <cairo.h>

#include "tools/picture/picture.h"

namespace tools {

// A picture as something to paint with. The picture must stay.
class Source {
 public:
  explicit Source(const Picture& picture)  // cairo wants it writable, and only reads
      : surface_(cairo_image_surface_create_for_data(
            reinterpret_cast<unsigned char*>(const_cast<uint32_t*>(picture.pixels.data())),
            CAIRO_FORMAT_ARGB32, picture.width, picture.height, picture.width * 4)) {}
  ~Source() { cairo_surface_destroy(surface_); }
  Source(const Source&) = delete;
  Source& operator=(const Source&) = delete;
  operator cairo_surface_t*() const { return surface_; }

 private:
  cairo_surface_t* surface_;
};

// Paints on a picture, which must stay; everything is on it when the pen is gone.
class Pen {
 public:
  explicit Pen(Picture& on) : surface_(on), pen_(cairo_create(surface_)) {}
  ~Pen() { cairo_destroy(pen_); }
  Pen(const Pen&) = delete;
  Pen& operator=(const Pen&) = delete;
  operator cairo_t*() const { return pen_; }

 private:
  Source surface_;
  cairo_t* pen_;
};

}  // namespace tools
