#pragma once
// Leads from a mission to the place where it is done.

#include "game/names.h"
#include "state/missions/mission.h"

namespace game {

// Call it in the café, with all windows closed: another one would open behind them.
void GoTo(state::MissionPlace place);

}  // namespace game
