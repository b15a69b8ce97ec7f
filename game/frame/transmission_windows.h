#pragma once
// The overlays and windows for requests.

#include "game/net/server_line.h"

namespace game {

// Gives ServerLine its overlays and windows: the cup for a request, the cup for a change of scenes, which
// outlives the scenes, the question whether to try again, and the message for a result code.
void ShowTransmissions(ServerLine::Surroundings& surroundings);

}  // namespace game
