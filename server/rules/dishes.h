#pragma once
// The player's dishes: how many are in stock, and how well each can be made.

#include <cstdint>

#include "server/store/player.h"

namespace server {

// Puts dishes into the stock. False, and nothing changed, if it has no room for them or for another kind.
bool StockDish(Player& player, uint64_t dish, int32_t count);
// Takes them out again; refuses if there are fewer.
void TakeDish(Player& player, uint64_t dish, int32_t count);

int32_t GradeOf(const Player& player, uint64_t dish);
// Counts dishes that were made, which may raise the grade.
const wire::UserGrade& PractiseDish(Player& player, uint64_t dish, int32_t made);

}  // namespace server
