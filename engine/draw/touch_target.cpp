/*
 * Answers every query with an empty list, whatever the pixel.
 */
#include "engine/draw/touch_target.h"

namespace engine {

std::vector<TouchTarget*> TargetsAt(Vec2) {
  return {};
}

}  // namespace engine
