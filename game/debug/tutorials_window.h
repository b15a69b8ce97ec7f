#pragma once
// Choosing the tutorials that should still be played.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Asks which ones, and reports the others to the server as done. Does nothing if all small tutorials are
// done. If this ends the first tutorial, the game restarts, because more must be downloaded, and the routine
// doesn't return.
Routine ChooseTutorials();

}  // namespace game
