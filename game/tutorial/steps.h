#pragma once
// The steps of the tutorials, each from its first word to its last. TutorialRunner plays them, and tells the
// server of each.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game::Tutorial {

// --- the first tutorial, in this order ---
Routine OpeningScenario();
Routine PlayerName();
Routine CreateUserAvatar();  // the avatar's editor tells the server of this one
Routine ChangeCafeLayout();
Routine Gacha();  // and the gacha of this one
Routine CreateDish();
Routine Mission();
Routine EndingScenario();

// --- the puzzle's, the first time that the player goes there ---
Routine FoodAndPuzzle();

}  // namespace game::Tutorial
