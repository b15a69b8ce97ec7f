#pragma once
// One scene, drawn with three different programs.

#include <vector>

#include "bench/bench.h"
#include "engine/object/geometry.h"

namespace bench {

// The number after the measurement's name; 2000 by default.
int SpriteCount(Arguments arguments);

// What all three programs draw.
inline constexpr const char* kBackground = "puzzle/fever_ground";
inline constexpr const char* kButton = "button_primary";
inline constexpr const char* kSprite = "food/dish_01_pancakes";
inline constexpr float kSpriteSize = 48;
inline constexpr int kButtons = 20;
inline constexpr engine::Vec2 kHalfScreen{320, 568};

engine::Vec2 ButtonPlace(int button);

// A sprite's position and speed.
struct Body {
  engine::Vec2 at, speed;

  // Accelerates the partner, moves, and bounces off the edges of the screen.
  void Step(Body& partner, float delta);
};
std::vector<Body> StartingBodies(int count);
inline int PartnerOf(int body, int count) {
  return (body * 7 + 1) % count;
}

// Prints the two result lines. FrameShown returns true when the scene can end.
class Stopwatch {
 public:
  bool FrameShown();

 private:
  int frames_ = 0;
  double start_ = 0;
};

}  // namespace bench
