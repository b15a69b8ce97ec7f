#pragma once
// The part of the picture that doesn't move.

#include "engine/draw/shapes.h"

namespace engine {

// What lies at the bottom of the window, below everything that moves, is drawn once and kept as a picture:
// the town and the floor of a café, the table behind a list.
class StillGround {
 public:
  ~StillGround();

  // Draws all shapes of a frame into the window, and clears them.
  void Draw(Shapes& shapes);

 private:
  void Keep(const Shapes& shapes, size_t to);
  void Forget();

  Shapes before_;     // the last frame
  size_t kept_ = 0;   // up to there it lies in the picture
  size_t rests_ = 0;  // what hasn't changed since the last look
  int frames_ = 0;    // since then
  SDL_Texture* picture_ = nullptr;
  int device_ = 0, width_ = 0, height_ = 0;
};

}  // namespace engine
