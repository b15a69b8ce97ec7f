#pragma once
// Adapts heights to higher windows.

#include "engine/object/object.h"

namespace engine {

// Makes its sprite, or the window of its scroll, higher by the difference between the screen and 9:16:
// <grow/>. Its middle stays in place, so its edges keep their distance from the screen's.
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
