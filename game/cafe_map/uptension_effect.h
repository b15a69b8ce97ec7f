#pragma once
// The short effect for the start of uptension.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Plays it over the screen for a second.
Routine PlayUptensionEffect();

}  // namespace game
