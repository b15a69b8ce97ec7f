#pragma once
// The story of a new clerk.

#include "engine/routine/called.h"
#include "game/names.h"

namespace game {

// Asks whether the player wants to read now how a new clerk came to the café; PlayEpisode plays that story.
Outcome AskToReadEpisode();

}  // namespace game
