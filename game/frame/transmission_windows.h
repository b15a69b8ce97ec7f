#pragma once
// What the player sees of the traffic with the server.

#include "game/net/net_manager.h"

namespace game {

// Gives the transport its overlays and dialogs: the cup of a request and that of a change of scenes, which
// outlives them, the question whether to try again, the message of a result code.
void ShowTransmissions(NetManager::Surroundings& surroundings);

}  // namespace game
