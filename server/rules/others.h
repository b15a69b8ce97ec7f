#pragma once
// Other players during a request: who is helped, asked, visited or thanked.
//
//   Player& owner = OpenOther(player, request._user_id);
//   owner.cookings.Change(*cooking)._cooking_end_time = sooner;
//
// They are players like the one who asks, with rows to read and to change. All are saved together when the
// request succeeds, and when it is refused nobody has changed. Nobody is served guests by being opened: what
// happened in a café while its owner was away waits for the owner.

#include "server/store/player.h"
#include "wire/structures/others.h"

namespace server {

// The player with this id, or null if there is none. Within a request it is always the same one, also if the
// id is that of the player who asks, and from whichever of them one looks.
Player* FindOther(Player& player, wire::Id<wire::User> id);
// The same; refuses the request if there is none.
Player& OpenOther(Player& player, wire::Id<wire::User> id);

// What others are shown of a player: neither coins nor jewels nor hearts.
std::shared_ptr<wire::Other> AsOther(const Player& player);
// Adds what the player wears, a row for each part of the body.
void AddCostumes(const Player& player, wire::List<wire::OtherEquipAvatarCostume>& costumes);

}  // namespace server
