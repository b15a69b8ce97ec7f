/*
 * Blends linearly between two angles and doesn't wrap the result, so going from 350 to 10 ends at
 * 370.
 */
#include "game/uikit/motions/easing.h"

#include <cmath>
#include <numbers>

namespace game::Easing {

float Clerp(float start, float end, float value) {
  const float distance = end - start;
  if (distance < -180) return start + (360 + distance) * value;
  if (distance > 180) return start - (360 - distance) * value;
  return start + distance * value;
}

}  // namespace game::Easing
