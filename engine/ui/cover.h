#pragma once
// Lets pictures fill higher windows.

#include "engine/object/object.h"

namespace engine {

// Enlarges its object as much as the screen is higher than 9:16: <cover/>. For backgrounds, which are drawn
// for 9:16.
class Cover : public Component {
 public:
  static void Describe(Description& d);

  void OnLayout() override { Fit(); }
  void OnFrame(float) override { Fit(); }

 private:
  void Fit();

  float scale_ = 1;
};

}  // namespace engine
