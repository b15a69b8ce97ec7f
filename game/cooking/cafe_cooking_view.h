#pragma once
// What the player is asked about finished dishes, for routines. Each call waits a moment first, so that the
// window before it is gone.

#include <string>

#include "engine/routine/routine.h"
#include "state/names.h"

namespace game::CafeCookingView {

// Whether to give dishes away.
RoutineOf<bool> ConfirmDonateDish();

// How many dishes, at most `max`, go on a counter for good. 0 if the player would rather not.
RoutineOf<int> ConfirmTrayService(std::string dish_name, int max);

// Whether to buy room for more kinds of dishes in the stock, and buys it.
Routine ExtendStock();

}  // namespace game::CafeCookingView
