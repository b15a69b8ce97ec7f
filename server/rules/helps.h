#pragma once
// The player may help others so many times a day, and others may help the player.

#include <vector>

#include "server/store/player.h"
#include "wire/symbols.h"

namespace server {

// Gives the day's helps back if a new day has begun since the last one. To be called before they are read.
void RenewHelps(Player& player);
void RefillHelps(Player& player);
// Takes one help and thanks for it; refuses when none is left.
void HelpSomebody(Player& player);
// Notes whose cooking or card was helped. False if that was done today already.
bool NoteHelped(Player& player, wire::SymbolDefine::Assistable kind, uint64_t id);

// What somebody's help at that time does for the owner; the footprint tells who it was.
//
// Takes a part of the whole time off a cooking, and what waits behind it moves up. False, and nothing has
// changed, if it doesn't cook then or is all but done.
bool SpeedUp(Player& owner, wire::Id<wire::UserCooking> cooking, wire::Id<wire::User> helper,
             base::DateTime when);
// Makes a member of the staff who works in the café smile; false if nobody with this card does.
bool Greet(Player& owner, wire::Id<wire::UserCard> card, wire::Id<wire::User> helper, base::DateTime when);
// Remembers who has been there. Only the newest ones stay.
void LeaveFootprint(Player& owner, wire::SymbolDefine::Footprint deed, wire::Id<wire::User> visitor,
                    base::DateTime when);

// Who works in the café, and whether this card does.
std::vector<const wire::UserCafeDeckMember*> Staff(const Player& player);
bool Works(const Player& player, wire::Id<wire::UserCard> card);

}  // namespace server
