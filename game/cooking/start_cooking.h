#pragma once
// A dish goes on a stove.

#include <functional>
#include <memory>

namespace game {

class CuisineData;
class StoveData;

// Cooks a dish, or lets it wait behind those that are on the stove already. The server takes the foods.
// `didEnd` runs when it has answered, whatever it said. False, and nothing happens, if foods are missing.
bool StartCooking(std::shared_ptr<StoveData> stove, const CuisineData& dish, std::function<void()> didEnd);

}  // namespace game
