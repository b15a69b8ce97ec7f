#pragma once
// The avatar's clothes.

#include <string>

#include "server/store/player.h"

namespace server {

// Puts on the costumes of a list like [{"avatar_costume_id":60000001}], each in its slot. Refuses costumes
// that the player doesn't own. Returns false for an empty list.
bool Wear(Player& player, const std::string& costumes);

// One row for each of the six slots, in order.
wire::List<wire::UserEquipAvatarCostume> Worn(const Player& player);

}  // namespace server
