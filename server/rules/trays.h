#pragma once
// Guests eat from the counters and pay, whether the player looks or not.

#include "server/store/player.h"

namespace server {

// Pays for what was eaten since the last request.
void ServeGuests(Player& player);

// Dishes on a tray when the guests who have come since the last request have eaten. Nothing changes by it.
int32_t DishesLeft(const Player& player, const wire::UserTrayService& tray);

// Puts dishes on a counter, which must be empty or hold the same dish.
void FillTray(Player& player, uint64_t counter, uint64_t dish, int32_t count);
// Takes what is on it away.
void ClearTray(Player& player, uint64_t counter);

int32_t TablesWithChair(const Player& player);
// To be called when furniture has changed: with more chairs at the tables, the trays empty sooner.
void RetimeTrays(Player& player, int32_t tables_with_chair_before);

}  // namespace server
