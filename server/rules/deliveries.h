#pragma once
// What a delivery to a guest with an order earns.

#include <cstdint>

#include "server/store/player.h"
#include "wire/symbols.h"

namespace server {

struct Earned {
  int32_t coins = 0, exp = 0;
};
// What so many of a dish are worth to a guest in this café, at the player's grade.
Earned WorthOf(const Player& player, const wire::Dish& dish, int32_t count);

struct EventPoints {
  int32_t base = 0, bonus = 0;
};
// Hands the player what so many of a dish count in the running festival. Without one nothing is counted.
EventPoints EarnEventPoints(Player& player, const wire::Dish& dish, int32_t count);

// An order is finished: whoever counts it is told, and the café may get into up-tension over it. True if so.
bool FinishOrder(Player& player, wire::SymbolDefine::Customer kind, uint64_t customer);

// Whether the café is in up-tension.
bool IsUpTension(const Player& player);

}  // namespace server
