#pragma once
// Earnings from deliveries to guests with an order.

#include <cstdint>

#include "server/store/player.h"
#include "wire/symbols.h"

namespace server {

struct Earned {
  int32_t coins = 0, exp = 0;
};
// The value of `count` dishes for a guest in this café, at the player's grade.
Earned WorthOf(const Player& player, const wire::Dish& dish, int32_t count);

struct EventPoints {
  int32_t base = 0, bonus = 0;
};
// Gives the player the event points for `count` dishes. Without a running festival there are none.
EventPoints EarnEventPoints(Player& player, const wire::Dish& dish, int32_t count);

// Call it when an order is finished: counts it for missions, and may start uptension. Returns true if it
// does.
bool FinishOrder(Player& player, wire::CustomerKind kind, wire::AnyId customer);

// True during uptension.
bool IsUptension(const Player& player);

}  // namespace server
