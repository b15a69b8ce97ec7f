/*
 * Holds the player's foods, one shared object per café id, and checks and spends them for recipes.
 * Server lists come in through MergeData, which updates a held food in place and adds an unknown
 * one. ReplaceData empties the list first and then merges, and the tutorial builds a list of its
 * own and takes the same path.
 */
#include "state/cooking/food_info.h"

#include <algorithm>

#include "engine/object/clock.h"
#include "state/cooking/food_data.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

// The tutorial's dish needs more of this food than a new player gets.
constexpr uint64_t kTutorialFood = 1001;
constexpr int kTutorialExtra = 5;

}  // namespace

std::shared_ptr<FoodData> FoodInfo::GetFoodData(wire::Id<wire::Food> food_id) const {
  const auto found =
      std::ranges::find_if(foods_, [&](const auto& food) { return food->cafe_food_id == food_id; });
  return found == foods_.end() ? nullptr : *found;
}

int FoodInfo::GetCount(wire::Id<wire::Food> food_id) const {
  const auto food = GetFoodData(food_id);
  return food ? food->count : 0;
}

bool FoodInfo::HasFoods(const std::vector<DishMasterData::RequiredFood>& needed) const {
  // True for a recipe that needs nothing, as all_of is on an empty list.
  return std::ranges::all_of(needed, [&](const auto& food) { return GetCount(food.id) >= food.count; });
}

bool FoodInfo::TakeFoods(const std::vector<DishMasterData::RequiredFood>& needed) {
  // Everything is checked before anything is subtracted, so a missing food cannot leave a recipe
  // half paid.
  if (!HasFoods(needed)) return false;
  for (const auto& [id, count] : needed) {
    // A recipe row that asks for 0 of a food never held passes the check above, but has no object
    // to change.
    if (const auto food = GetFoodData(id)) food->count -= count;
  }
  return true;
}

void FoodInfo::ReplaceData(const wire::List<wire::UserFood>& foods) {
  // Without a list the foods stay as they are, instead of being cleared.
  if (!foods) return;
  // Whoever still keeps a FoodData from before holds an object that later updates no longer reach.
  foods_.clear();
  MergeData(foods);
}

void FoodInfo::MergeData(const wire::List<wire::UserFood>& foods) {
  for (const auto& news : foods) {
    if (const auto held = GetFoodData(news->_food_id)) {
      // Changing the held object shows the new count to everyone who shares it. If a food comes
      // twice in the list, the last record wins.
      held->UpdateData(*news);
    } else if (auto food = FoodData::FromUserFood(*news)) {
      foods_.push_back(std::move(food));
    }
  }
}

void FoodInfo::TutorialUpdateData() {
  wire::List<wire::UserFood> foods;
  for (const wire::FoodDefault& row : master::Table<wire::FoodDefault>()) {
    const int extra = row._food_id == kTutorialFood ? kTutorialExtra : 0;
    // The list's size before the push serves as the first field, so the rows are numbered 0, 1, 2.
    // A default count of 3 becomes 8 for the tutorial's food.
    foods.push_back(std::make_shared<wire::UserFood>(
        wire::UserFood{foods.size(), row._food_id, row._food_count + extra, engine::TheClock().WallClock()}));
  }
  ReplaceData(foods);
}

}  // namespace state
