#pragma once
// Starting a cooking, and finishing it at once.

#include <memory>

#include "game/api/api_base.h"
#include "state/cooking/recipe.h"

namespace state {
class Stove;
}
namespace game {

// Cooks a dish, or queues it on the stove. Uses up the foods, which must be in stock. True on success.
api::Outcome StartCooking(std::shared_ptr<state::Stove> stove, state::Recipe dish);

// Offers to finish the active cooking, for items or gems. False if that fails, or if the player refuses.
api::Outcome FinishAtOnce(std::shared_ptr<state::Stove> stove);

}  // namespace game
