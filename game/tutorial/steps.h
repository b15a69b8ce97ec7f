#pragma once
// The steps of the tutorials, each from its first word to its last. While one runs, TutorialManager::Util
// knows it.

#include "engine/routine/routine.h"
#include "game/names.h"

namespace game::Tutorial {

// --- the first tutorial, in this order ---
Routine OpeningScenario();
Routine PlayerName();
Routine CreateUserAvatar();  // the editor tells the server
Routine ChangeCafeLayout();
Routine Gacha();  // so does the gacha
Routine CreateDish();
Routine Mission();
Routine EndingScenario();

// --- the puzzle's, the first time that the player goes there ---
Routine FoodAndPuzzle();

}  // namespace game::Tutorial
