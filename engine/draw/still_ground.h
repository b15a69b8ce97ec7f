#pragma once
// Caches the static part of the picture, which may be all of it.

#include "engine/draw/shapes.h"

namespace engine {

// Draws the static shapes at the bottom of the window (a café's town and floor, the table behind a list) once
// and keeps them as a picture.
class StillGround {
 public:
  ~StillGround();

  // Draws all shapes of a frame into the window, then clears them. Returns false and draws nothing if the
  // window already shows them.
  bool Draw(Shapes& shapes);
  // Makes the next Draw draw in any case.
  void DrawAnew() { to_draw_ = kBuffers; }

 private:
  static constexpr int kBuffers = 3;  // a window has up to three buffers, shown in turn

  void Keep(const Shapes& shapes, size_t to);
  void Forget();

  Shapes before_;     // the last frame
  size_t kept_ = 0;   // the shapes up to this position are in the picture
  size_t rests_ = 0;  // the shapes up to this position haven't changed since the last check
  int frames_ = 0;    // since the last check
  int to_draw_ = 0;   // the number of window buffers that don't show this frame yet
  SDL_Texture* picture_ = nullptr;
  int device_ = 0, width_ = 0, height_ = 0;
};

}  // namespace engine
