#pragma once
// The foods that the player holds.

#include <memory>
#include <vector>

#include "state/cooking/recipe.h"
#include "wire/list.h"

namespace wire {
struct UserFood;
}

namespace state {

class Food;

// Foods are identified by the id that recipes and the server use, Food::cafe_food_id.
class FoodStock {
 public:
  const std::vector<std::shared_ptr<Food>>& All() const { return foods_; }
  // Null for a food that the player has never had. One that is used up stays, with a count of 0.
  std::shared_ptr<Food> Find(wire::Id<wire::Food> food_id) const;
  int GetCount(wire::Id<wire::Food> food_id) const;

  // Whether the player has all foods of a recipe.
  bool HasFoods(const std::vector<Recipe::RequiredFood>& needed) const;
  // Uses up a recipe's foods, ahead of the server's reply. Returns false and does nothing if any are missing.
  bool TakeFoods(const std::vector<Recipe::RequiredFood>& needed);

  // --- replies ---
  // Replaces all foods.
  void Replace(const wire::List<wire::UserFood>& foods);
  // Updates some foods.
  void Merge(const wire::List<wire::UserFood>& foods);
  // The foods of the first tutorial.
  void TutorialUpdate();

 private:
  std::vector<std::shared_ptr<Food>> foods_;
};

}  // namespace state
