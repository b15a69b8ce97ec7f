#pragma once
// Neighbours: players run by the server, so that nobody is alone in town. They are like all other players,
// only without a phone: code that opens one (others.h) finds a player with a café, friends and a kitchen, and
// all requests work with them.

#include "server/store/player.h"

namespace server {

// True if the player with this id is a neighbour.
bool IsNeighbour(const Tables& tables, wire::Id<wire::User> player);

// Updates a neighbour: creates the café when it is first needed, and lets it grow with each new day. Does
// nothing for other players.
void LiveOn(Player& player);

// Fills a neighbour's free stoves and trays with dishes that have been there for a while.
void SetKitchen(Player& player);

// Applies what neighbours have done since the last call: friends visit and help, others send friend requests,
// and they answer requests from the player.
void HearFromNeighbours(Player& player);

// Handles neighbours' part in orders: friends bring a few dishes if the player has called for help, and
// sometimes call for help themselves. Call it only where the player is shown the orders anew, so that none
// changes while it is being looked at.
void HelpFromNeighbours(Player& player);
// For orders of guests whose time is up, friends bring what they would have brought until then. Call it
// before these guests are seen off.
void HelpBeforeGuestsLeave(Player& player);

}  // namespace server
