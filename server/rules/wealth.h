#pragma once
// What a player pays, earns and is given.

#include <cstdint>

#include "server/store/player.h"
#include "wire/symbols.h"

namespace server {

// Each takes from the player what something costs, and refuses the request if there is less.
void PayCoins(Player& player, int32_t coins);
void PayGems(Player& player, int32_t gems);  // those that were bought go last
void PayFriendPoints(Player& player, int32_t points);
void PayItem(Player& player, wire::SymbolDefine::Wealth kind, uint64_t item, int32_t count);

void EarnCoins(Player& player, int64_t coins);
// Café experience. Enough of it raises the level, which also brings all hearts back.
void EarnExp(Player& player, int64_t exp);
// Points of a festival. Each height that they reach sends its rewards.
void GivePoints(Player& player, wire::Id<wire::EventPoint> kind, int32_t count);

// Hands something over. What the player has no room for stays outside: false, and nothing changed. A card or
// costume that the player owns already becomes a crystal.
bool Give(Player& player, int32_t kind, uint64_t what, int32_t count);
int32_t CountOf(const Player& player, wire::SymbolDefine::Wealth kind, uint64_t item);

// Jewels from the shop: those that money bought, and those that came on top.
void AddGems(Player& player, int32_t bought, int32_t free);

// Puts something into the present box, where it waits until then, or for ever. `why` and `why_row` tell the
// player what it is for, and `from` is another player whom it names.
void SendPresent(Player& player, wire::SymbolDefine::PresentRewardable why, uint64_t why_row, int32_t kind,
                 uint64_t what, int32_t count, base::DateTime until = {}, uint64_t from = 0);
// The same with everything that the tables promise for a row.
void SendRewards(Player& player, wire::SymbolDefine::PresentRewardable why, uint64_t why_row,
                 base::DateTime until = {}, uint64_t from = 0);

}  // namespace server
