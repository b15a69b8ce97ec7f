#pragma once
// Other players who are involved in a request, because they are helped, visited or rewarded.
//
//   Player& owner = OpenOther(player, request._user_id);
//   owner.cookings.Change(*cooking)._cooking_end_time = sooner;
//
// Their rows can be read and changed like those of the player who sent the request. All are saved together if
// the request succeeds; if it is refused, nothing changes. Opening a player doesn't update their café: what
// happened there since their last request is booked with their next one.

#include <memory>

#include "server/store/player.h"
#include "wire/structures/others.h"

namespace server {

// Returns the player with this id, or null if there is none. During a request it always returns the same
// object for an id, including that of the player who sent it.
Player* FindOther(Player& player, wire::Id<wire::User> id);
// The same, but refuses the request if there is no such player.
Player& OpenOther(Player& player, wire::Id<wire::User> id);

// What other players may see of a player, without coins, gems and hearts.
std::shared_ptr<wire::Other> AsOther(const Player& player);
// Adds what the player wears, one row for each slot.
void AddCostumes(const Player& player, wire::List<wire::OtherEquipAvatarCostume>& costumes);

}  // namespace server
