#pragma once
// The ways from a mission to where it is done.

#include "game/names.h"
#include "state/missions/mission_data.h"

namespace game {

// From the café. Its windows must be closed: another one would open behind them.
void GoTo(state::MissionPlace place);

}  // namespace game
