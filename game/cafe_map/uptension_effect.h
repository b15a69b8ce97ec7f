#pragma once
// The café's short cheer when everybody begins to eat faster.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Plays it over the screen for a second.
Routine PlayUptensionEffect();

}  // namespace game
