#pragma once
// Finished dishes on their way out of the stock. Each question waits a moment first, so that the window
// before it is gone.

#include "game/api/api_base.h"

namespace state {
class DishData;
class FurniturePiece;
}  // namespace state
namespace game {

// Whether to give dishes away.
RoutineOf<bool> ConfirmDonateDish();
// How many of a dish, at most `max`, go on a counter for good. 0 if the player would rather not.
RoutineOf<int> ConfirmTrayService(std::shared_ptr<state::DishData> dish, int max);
// Whether to buy room for more kinds of dishes in the stock, and buys it.
Routine ExtendStock();

// Sets out so many dishes of the stock on a counter.
api::Outcome ServeFromStock(std::shared_ptr<state::FurniturePiece> counter, wire::Id<wire::Dish> dish,
                            int count);
// Dishes stand on a counter now.
void WhenServed(const state::FurniturePiece& counter, wire::Id<wire::Dish> dish);

}  // namespace game
