#pragma once
// RAII wrappers for drawing on pictures with cairo.

#include <cairo.h>

#include <cstdint>

#include "tools/picture/picture.h"

namespace tools {

// A picture as a source for painting. The picture must outlive it.
class Source {
 public:
  explicit Source(const Picture& picture)  // cairo needs a non-const pointer, but only reads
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

// Draws on a picture, which must outlive it. The drawing is complete when the pen is destroyed.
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
