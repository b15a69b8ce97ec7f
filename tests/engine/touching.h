#pragma once
// A small offscreen App with fingers.

#include "engine/app/input.h"
#include "tests/engine/screen_test.h"

namespace engine {

class TouchingTest : public ScreenTest {
 protected:
  // Moves a finger to a position in units and runs a frame.
  static void Feel(Touch::Phase phase, Vec2 place, int finger = 0) {
    TheInput().Feed(finger, phase, View::OfScreen().ToPixel(place));
    app->Step();
  }
  static void Tap(Vec2 place) {
    Feel(Touch::Phase::Began, place);
    Feel(Touch::Phase::Ended, place);
  }
  // Doesn't lift the finger.
  static void Drag(Vec2 from, Vec2 to, int frames = 10) {
    Feel(Touch::Phase::Began, from);
    for (int i = 1; i <= frames; ++i) {
      Feel(Touch::Phase::Moved, Mix(from, to, static_cast<float>(i) / static_cast<float>(frames)));
    }
  }
  static void Wait(int frames) {
    for (int i = 0; i < frames; ++i) app->Step();
  }
};

}  // namespace engine
