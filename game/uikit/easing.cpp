/*
 * Two curves over a progress from 0 to 1: the shorter way between two angles in degrees, and a
 * swing that dies away.
 */
#include "game/uikit/easing.h"

#include <cmath>
#include <numbers>

namespace game::Easing {

float Clerp(float start, float end, float value) {
  const float distance = end - start;
  // From 350 to 10 the distance is -340, so it climbs by 20 and ends at 370, not wrapped.
  if (distance < -180) return start + (360 + distance) * value;
  if (distance > 180) return start - (360 - distance) * value;
  return start + distance * value;
}

float Punch(float amplitude, float value) {
  // At 1 the formula would still leave about 0.0008 of the amplitude; this makes both ends exact.
  if (value == 0 || value == 1) return 0;
  return amplitude * std::exp2(-10 * value) * std::sin(value * 2 * std::numbers::pi_v<float> / 0.3f);
}

}  // namespace game::Easing
