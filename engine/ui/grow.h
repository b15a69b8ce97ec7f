#pragma once
// What uses the room of higher windows.

#include "engine/object/object.h"

namespace engine {

// Makes its sprite, or the window of its scroll, as much higher as the screen is than 9:16: <grow/>. Its
// middle stays in place, so the edges keep their distance from those of the screen.
class Grow : public Component {
 public:
  static void Describe(Description& d);

  void OnLayout() override { Fit(); }
  void OnFrame(float) override { Fit(); }

 private:
  void Fit();

  float grown_ = 0;
};

}  // namespace engine
