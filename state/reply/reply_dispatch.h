#pragma once
// Applies the server's replies to the player's state.

namespace state {

class Reply;

// Writes all records of a successful reply that concern the player into ThePlayer(), in the reply's order,
// before the caller of the request sees the reply. Records that only the caller can interpret are left to the
// functions in game/api/.
void ApplyReply(const Reply& reply);

}  // namespace state
