#pragma once
// The foods that the player holds.

#include <cstdint>
#include <memory>
#include <vector>

#include "state/cooking/dish_master_data.h"
#include "wire/list.h"

namespace wire {
struct UserFood;
}

namespace state {

class FoodData;

// Foods are asked for by the id that recipes and the server know, FoodData::cafe_food_id.
class FoodInfo {
 public:
  const std::vector<std::shared_ptr<FoodData>>& Food() const { return foods_; }
  // Null for one that the player has never had; a food that is used up stays, with a count of 0.
  std::shared_ptr<FoodData> GetFoodData(wire::Id<wire::Food> food_id) const;
  int GetCount(wire::Id<wire::Food> food_id) const;

  // Whether all that a recipe needs is there.
  bool HasFoods(const std::vector<DishMasterData::RequiredFood>& needed) const;
  // Uses it up, until the server says the same. False, and nothing happens, if something is missing.
  bool TakeFoods(const std::vector<DishMasterData::RequiredFood>& needed);

  // --- replies ---
  // All foods: others are gone.
  void ReplaceData(const wire::List<wire::UserFood>& foods);
  // Some foods: others stay.
  void MergeData(const wire::List<wire::UserFood>& foods);
  // What the first tutorial cooks with.
  void TutorialUpdateData();

 private:
  std::vector<std::shared_ptr<FoodData>> foods_;
};

}  // namespace state
