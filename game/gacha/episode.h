#pragma once
// Somebody new has a story to tell.

#include "engine/routine/called.h"
#include "game/names.h"

namespace game {

// Whether the player wants to read now how a new friend came to the café; PlayEpisode plays it.
Outcome AskToReadEpisode();

}  // namespace game
