#pragma once
// What the server says becomes the player's state.

namespace state {

class BRMResponse;

// Writes every record of a good reply that concerns the player into GameDataInfo, in the reply's order,
// before whoever asked gets to see the reply. Records of which only the asker knows the meaning are left to
// the feature APIs.
void ApplyReply(const BRMResponse& reply);

}  // namespace state
