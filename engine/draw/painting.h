#pragma once
// Pictures put together while the game runs.

#include <vector>

#include "engine/draw/picture.h"

namespace engine {

// A picture of its own onto which others are laid, such as a figure's sheet from its hair, face and clothes.
// Main thread only.
class Painting {
 public:
  // Transparent. `size` is what the picture measures in units.
  Painting(int width, int height, Vec2 size);

  // Replaces a box of it, counted in its pixels from the upper left, by another picture. While one of several
  // is still being loaded, all of them wait: nobody is seen half dressed.
  void Paint(PicturePtr part, const Rect& box);
  void Clear();
  // Paints what has been loaded meanwhile; true when nothing is left to do. Whoever draws the picture calls
  // it.
  bool Finish();
  // The picture, always the same; also before it is finished.
  const PicturePtr& picture() const { return picture_; }

 private:
  struct Step {
    PicturePtr part;  // null: clear all
    Rect box;
  };

  PicturePtr picture_;
  std::vector<Step> waiting_;
};

}  // namespace engine
