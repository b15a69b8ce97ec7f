#pragma once
// What widgets draw on.

#include <span>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/draw/shapes.h"
#include "engine/object/matrix.h"

namespace engine {

// A corner of a shape.
struct Corner {
  Vec2 at;    // in the widget's space, y up
  Vec2 from;  // place on the sheet in pixels, y down
  float alpha = 1;
};

// Keeps the part of a convex shape that lies on the left of the line from `a` to `b`.
void CutOff(std::vector<Corner>& shape, Vec2 a, Vec2 b);

// From units to the pixels of the picture that is drawn, y down.
struct Placement {
  Vec2 right{1, 0}, up{0, -1}, shift;
  Vec2 operator*(Vec2 p) const { return right * p.x + up * p.y + shift; }
};

// The area in which something may be drawn, in the same pixels: a convex shape.
struct Clip {
  std::vector<Vec2> corners;  // anticlockwise as numbers go
  Vec2 low, high;             // their bounds
  bool is_box = true;         // they fill the bounds
  bool by_panel = false;      // not only the edge of the picture

  static Clip Whole(Vec2 size);
  // Only what also lies in this box of something placed there.
  void Narrow(const Rect& box, const Placement& placement);
  bool Contains(Vec2 pixel) const;
};

// Collects shapes in the order in which they are drawn. A widget gets it placed where its object stands, in
// the widget's colour, and cut to the clips of its panels.
class Canvas {
 public:
  // --- for widgets ---

  // Where the widget stands on the picture, and the pixels to a unit there.
  const Placement& placement() const { return placement_; }
  float Scale() const { return scale_; }
  // The part of a picture that suits `scale` pixels to a unit of it, or another while that one is being
  // loaded; null while there is none.
  static const Picture::Part* Choose(const Picture& picture, float scale);
  // Whether anything of the box would be seen.
  bool Sees(const Rect& box) const;
  // A picture stretched to a box.
  void Add(const Picture& picture, const Rect& box, Colour tint = {});
  // Any convex shape out of a sheet, its corners in either direction.
  void Add(const Picture::Part& part, std::span<const Corner> shape, Colour tint = {});

  // --- for the renderer ---

  void Begin(const Clip& clip) { clip_ = &clip; }
  void Place(const Placement& placement, float alpha);
  // All that was added, to be drawn and cleared.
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
