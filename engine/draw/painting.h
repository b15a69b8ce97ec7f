#pragma once
// Pictures composed at run time.

#include <vector>

#include "engine/draw/picture.h"

namespace engine {

// A picture composed from others, such as a figure's sheet from its hair, face and clothes. Main thread only.
class Painting {
 public:
  // Starts transparent. `size` is the picture's size in units.
  Painting(int width, int height, Vec2 size);

  // Replaces a box, given in its pixels from the upper left, with another picture. If any of several parts is
  // still loading, all of them wait, so that no figure is seen half dressed.
  void Paint(PicturePtr part, const Rect& box);
  void Clear();
  // Paints parts that have finished loading; returns true when nothing is left to do. Call it before drawing
  // the picture.
  bool Finish();
  // Always the same picture, even before it is finished.
  const PicturePtr& picture() const { return picture_; }

 private:
  struct Step {
    PicturePtr part;  // null: clears everything
    Rect box;
  };

  PicturePtr picture_;
  std::vector<Step> waiting_;
};

}  // namespace engine
