#pragma once
// The overlays and dialogs for requests.

#include "game/net/net_manager.h"

namespace game {

// Gives NetManager its overlays and dialogs: the cup for a request, the cup for a change of scenes, which
// outlives the scenes, the question whether to try again, and the message for a result code.
void ShowTransmissions(NetManager::Surroundings& surroundings);

}  // namespace game
