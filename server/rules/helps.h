#pragma once
// Help between players, which is limited to a number of times per day.

#include <vector>

#include "server/store/player.h"
#include "wire/symbols.h"

namespace server {

// Restores the daily helps if a new day has begun since the last one. Call it before reading them.
void RenewHelps(Player& player);
void RefillHelps(Player& player);
// Uses up one help and rewards the player for it; refuses if none is left.
void HelpSomebody(Player& player);
// Records which cooking or card was helped. Returns false if that already happened today.
bool NoteHelped(Player& player, wire::Assistable kind, wire::AnyId id);

// These apply somebody's help at the time `when`, and leave a footprint.
//
// Shortens a cooking by a part of its total time; those queued behind it start earlier, too. Returns false
// and changes nothing if it isn't cooking at that time or is nearly finished.
bool SpeedUp(Player& owner, wire::Id<wire::UserCooking> cooking, wire::Id<wire::User> helper,
             base::DateTime when);
// Raises the friendship of a card that works in the café; returns false if it doesn't work there.
bool Greet(Player& owner, wire::Id<wire::UserCard> card, wire::Id<wire::User> helper, base::DateTime when);
// Records a visit. Only the newest footprints are kept.
void LeaveFootprint(Player& owner, wire::FootprintKind deed, wire::Id<wire::User> visitor,
                    base::DateTime when);

// The members of the café's deck, and whether a card is one of them.
std::vector<const wire::UserCafeDeckMember*> Staff(const Player& player);
bool Works(const Player& player, wire::Id<wire::UserCard> card);

}  // namespace server
