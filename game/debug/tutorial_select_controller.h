#pragma once
// The choice of the tutorials that shall still be played.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Asks which, and tells the server what is done. Nothing if all small tutorials are. If that ends the first
// tutorial the game starts over, since more has to be downloaded now, and this never ends.
Routine ChooseTutorials();

}  // namespace game
