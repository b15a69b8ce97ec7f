#pragma once
// Draws the scene.

#include "engine/draw/pixels.h"

namespace engine {

class Renderer {
 public:
  // Everything visible, into the cameras' targets and the window.
  void Draw();
  // What the window shows.
  Pixels Photograph();
};
Renderer& TheRenderer();

}  // namespace engine
