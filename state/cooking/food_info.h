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

// Foods are identified by the id that recipes and the server use, FoodData::cafe_food_id.
class FoodInfo {
 public:
  const std::vector<std::shared_ptr<FoodData>>& Food() const { return foods_; }
  // Null for a food that the player has never had. One that is used up stays, with a count of 0.
  std::shared_ptr<FoodData> GetFoodData(wire::Id<wire::Food> food_id) const;
  int GetCount(wire::Id<wire::Food> food_id) const;

  // Whether the player has all foods of a recipe.
  bool HasFoods(const std::vector<DishMasterData::RequiredFood>& needed) const;
  // Uses up a recipe's foods, ahead of the server's reply. Returns false and does nothing if any are missing.
  bool TakeFoods(const std::vector<DishMasterData::RequiredFood>& needed);

  // --- replies ---
  // Replaces all foods.
  void ReplaceData(const wire::List<wire::UserFood>& foods);
  // Updates some foods.
  void MergeData(const wire::List<wire::UserFood>& foods);
  // The foods of the first tutorial.
  void TutorialUpdateData();

 private:
  std::vector<std::shared_ptr<FoodData>> foods_;
};

}  // namespace state
