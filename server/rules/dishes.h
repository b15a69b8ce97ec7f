#pragma once
// The player's stock of dishes, and their grades.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// The number of these dishes that the stock can still take.
int32_t RoomForDish(const Player& player, wire::Id<wire::Dish> dish);
// Adds dishes to the stock. Returns false and changes nothing if there is no room for them.
bool StockDish(Player& player, wire::Id<wire::Dish> dish, int32_t count);
// Removes dishes from the stock; refuses if there are fewer.
void TakeDish(Player& player, wire::Id<wire::Dish> dish, int32_t count);

int32_t GradeOf(const Player& player, wire::Id<wire::Dish> dish);
// Counts cooked dishes, which may raise the grade.
const wire::UserGrade& PractiseDish(Player& player, wire::Id<wire::Dish> dish, int32_t made);

}  // namespace server
