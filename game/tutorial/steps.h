#pragma once
// The steps of the tutorials, each as a whole. TutorialRunner plays them, and reports each to the server.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game::Tutorial {

// --- the first tutorial, in this order ---
Routine OpeningScenario();
Routine PlayerName();
Routine CreateUserAvatar();  // the avatar's editor reports this one
Routine ChangeCafeLayout();
Routine Gacha();  // the gacha reports this one
Routine CreateDish();
Routine Mission();
Routine EndingScenario();

// --- the puzzle's tutorial, when the player opens the puzzle for the first time ---
Routine FoodAndPuzzle();

}  // namespace game::Tutorial
