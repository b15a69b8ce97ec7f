#pragma once
// The canvas on which widgets draw.

#include <span>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/draw/shapes.h"
#include "engine/object/geometry.h"

namespace engine {

// A corner of a textured shape.
struct Corner {
  Vec2 at;    // in the widget's space, y up
  Vec2 from;  // position on the sheet in pixels, y down
  float alpha = 1;
};

// Keeps the part of a convex shape to the left of the line from `a` to `b`.
void CutOff(std::vector<Corner>& shape, Vec2 a, Vec2 b);

// Converts units to pixels of the drawn picture, y down.
struct Placement {
  Vec2 right{1, 0}, up{0, -1}, shift;
  Vec2 operator*(Vec2 p) const { return right * p.x + up * p.y + shift; }
};

// A convex area to which drawing is limited, in the same pixels.
struct Clip {
  std::vector<Vec2> corners;  // in anticlockwise order, with y up
  Vec2 low, high;             // their bounds
  bool is_box = true;         // true if the corners are those of the bounds
  bool by_panel = false;      // false if it is only the edge of the picture

  static Clip Whole(Vec2 size);
  // Limits it further to a box, given in the space of `placement`.
  void Narrow(const Rect& box, const Placement& placement);
  bool Contains(Vec2 pixel) const;
};

// Collects shapes in drawing order. Before a widget draws, the canvas is placed at its object, and set to its
// colour and the clips of its panels.
class Canvas {
 public:
  // --- for widgets ---

  // The widget's placement in the picture, and the pixels per unit there.
  const Placement& placement() const { return placement_; }
  float Scale() const { return scale_; }
  // Returns the version of a picture that suits `scale` pixels per unit, or another one while that is
  // loading; null if none is loaded yet.
  static const Picture::Part* Choose(const Picture& picture, float scale);
  // True if any part of the box would be visible.
  bool Sees(const Rect& box) const;
  // Draws a picture, stretched to a box.
  void Add(const Picture& picture, const Rect& box, Colour tint = {});
  // Draws a convex piece of a sheet. Its corners may be in either direction.
  void Add(const Picture::Part& part, std::span<const Corner> shape, Colour tint = {});

  // --- for the renderer ---

  void Begin(const Clip& clip) { clip_ = &clip; }
  void Place(const Placement& placement, float alpha);
  // The shapes collected so far, for the renderer to draw and clear.
  Shapes& shapes() { return shapes_; }

 private:
  void CutToClip(std::vector<SDL_Vertex>& shape) const;

  const Clip* clip_ = nullptr;
  Placement placement_;
  float alpha_ = 1;
  float scale_ = 1;
  std::vector<SDL_Vertex> shape_;
  Shapes shapes_;
};

}  // namespace engine
