#pragma once
// Sales from trays. Customers eat and pay whether the player is online or not.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// Books the sales since the player's last request.
void ServeGuests(Player& player);

// The number of dishes on a tray after the sales since the last request. Changes nothing.
int32_t DishesLeft(const Player& player, const wire::UserTrayService& tray);

// Puts dishes on a counter (the furniture of a tray), which must be empty or hold the same dish.
void FillTray(Player& player, wire::Id<wire::UserCafeFurniture> counter, wire::Id<wire::Dish> dish,
              int32_t count);
// Removes all dishes from a counter.
void ClearTray(Player& player, wire::Id<wire::UserCafeFurniture> counter);

int32_t TablesWithChair(const Player& player);
// Call it when furniture has changed: the more chairs are at tables, the faster the trays empty.
void RetimeTrays(Player& player, int32_t tables_with_chair_before);

}  // namespace server
