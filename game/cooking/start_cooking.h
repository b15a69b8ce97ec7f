#pragma once
// A dish goes on a stove.

#include <functional>
#include <memory>

namespace game {

class DishData;
class StoveData;

// Cooks a dish, or lets it wait behind those that are on the stove already. The server takes the foods.
// `did_end` runs when it has answered, whatever it said. False, and nothing happens, if foods are missing.
bool StartCooking(std::shared_ptr<StoveData> stove, const DishData& dish, std::function<void()> did_end);

}  // namespace game
