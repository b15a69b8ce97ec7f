#pragma once
// The curves of motion under the name that the game's actions use, and two that are no curve from 0 to 1.

#include "engine/object/easing.h"
#include "state/names.h"

namespace game::Easing {

using namespace engine::ease;

// Between two angles the shorter way round; degrees from 0 to 360.
float Clerp(float start, float end, float value);

}  // namespace game::Easing
