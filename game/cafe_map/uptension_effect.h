#pragma once
// The café's short cheer when everybody begins to eat faster.

#include "engine/routine/routine.h"
#include "state/names.h"

namespace game {

// Plays it over the screen for a second.
Routine PlayUptensionEffect();

}  // namespace game
