#pragma once
// Payments, earnings and presents.

#include <cstdint>

#include "server/store/player.h"
#include "wire/symbols.h"

namespace server {

// These take the price from the player, and refuse the request if there isn't enough.
void PayCoins(Player& player, int32_t coins);
void PayGems(Player& player, int32_t gems);  // free gems are spent first
void PayFriendPoints(Player& player, int32_t points);
void PayItem(Player& player, wire::Wealth kind, wire::AnyId item, int32_t count);

void EarnCoins(Player& player, int64_t coins);
// Adds café experience. A new level also refills the hearts.
void EarnExp(Player& player, int64_t exp);
// Adds event points. Each threshold they reach sends its rewards.
void GivePoints(Player& player, wire::Id<wire::EventPoint> kind, int32_t count);

// The number of these things that the player can still receive.
int32_t RoomFor(const Player& player, wire::Wealth kind, wire::AnyId what);
// Gives something to the player. Returns false and changes nothing if there is no room for it. A card or
// costume that the player already owns becomes a crystal.
bool Give(Player& player, wire::Wealth kind, wire::AnyId what, int32_t count);
int32_t CountOf(const Player& player, wire::Wealth kind, wire::AnyId item);

// Adds gems from the shop: those that were paid for, and the bonus.
void AddGems(Player& player, int32_t bought, int32_t free);

// Puts something into the present box, where it stays until `until`, or for ever. `why` and `why_row` say
// what it is for; `from` is another player who is named in its title. Surplus is added to what is already
// there of its kind.
void SendPresent(Player& player, wire::PresentRewardable why, wire::AnyId why_row, wire::Wealth kind,
                 wire::AnyId what, int32_t count, base::DateTime until = {}, wire::Id<wire::User> from = {});
// The same for all rewards that the tables contain for a row.
void SendRewards(Player& player, wire::PresentRewardable why, wire::AnyId why_row, base::DateTime until = {},
                 wire::Id<wire::User> from = {});
// Makes one present of all surplus of the same kind.
void GatherSurplus(Player& player);

}  // namespace server
