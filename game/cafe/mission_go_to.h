#pragma once
// The ways from a mission to where it is done.

#include "state/missions/mission_data.h"

namespace game {

// From the café. Its windows must be closed: another one would open behind them.
void GoTo(MissionGoTo::Place place);

}  // namespace game
