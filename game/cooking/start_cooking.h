#pragma once
// A dish goes on a stove, and may be done at once.

#include "game/api/api_base.h"
#include "state/cooking/dish_master_data.h"

namespace state {
class StoveData;
}
namespace game {

// Cooks a dish, or lets it wait behind those that are on the stove already. It takes the foods, which must be
// there. True if it cooks.
api::Outcome StartCooking(std::shared_ptr<state::StoveData> stove, state::DishMasterData dish);

// Offers to finish what is on the fire, for items or gems. True if it is done; false if it isn't, or if the
// player would rather wait.
api::Outcome FinishAtOnce(std::shared_ptr<state::StoveData> stove);

}  // namespace game
