#pragma once
// Some cafés in town belong to players whom the server plays, so that nobody is alone there. They are players
// like all others, only without a phone: whoever opens one (others.h) finds somebody who has a café, friends
// and a kitchen, and every request answers for them as for anybody.

#include "server/store/player.h"

namespace server {

// Whether the player with this id is one.
bool IsNeighbour(const Tables& tables, wire::Id<wire::User> player);

// Brings a neighbour to today: opens the café of one whom nobody has asked for yet, and lets it grow with
// each new day. Does nothing with other players.
void LiveOn(Player& player);

// Puts something on a neighbour's free stoves and counters, as if it had been there for a while.
void SetKitchen(Player& player);

// What neighbours have done to the player since this was last asked: they look in and help, strangers ask to
// be friends, and they answer whoever has asked them.
void HearFromNeighbours(Player& player);

// What they do about orders: friends among them bring a little when the player calls for help, and now and
// then call for help themselves. Only where the player is shown the orders anew, so that none changes under
// the player's hands.
void HelpFromNeighbours(Player& player);

}  // namespace server
