#pragma once
// Serving finished dishes, or giving them away. Each question first waits until the last window has closed.

#include <memory>

#include "game/api/api_base.h"

namespace state {
class Dish;
class FurniturePiece;
}  // namespace state
namespace game {

// Asks whether to give dishes away.
RoutineOf<bool> ConfirmDonation();
// Asks how many of a dish, at most `max`, to put on a tray for good. 0 if the player cancels.
RoutineOf<int> ConfirmTrayService(std::shared_ptr<state::Dish> dish, int max);
// Asks whether to buy room for more kinds of dishes in the stock, and buys it.
Routine ExtendStock();

// Puts this many dishes from the stock on a tray.
api::Outcome ServeFromStock(std::shared_ptr<state::FurniturePiece> tray, wire::Id<wire::Dish> dish,
                            int count);
// Call it after dishes were put on a tray.
void WhenServed(const state::FurniturePiece& tray, wire::Id<wire::Dish> dish);

}  // namespace game
