/*
 * Keeps the player's foods as shared objects found by café id, and pays for recipes out of them.
 * Replies are applied by Merge, which adds or updates, or by Replace, which clears first and then
 * merges. Counts from a reply overwrite whatever TakeFoods has subtracted in the meantime.
 */
#include "state/cooking/food_stock.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "engine/object/clock.h"
#include "state/cooking/food.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

// The tutorial's dish needs more of this food than a new player gets.
constexpr uint64_t kTutorialFood = 1001;
constexpr int kTutorialExtra = 5;

}  // namespace

std::shared_ptr<Food> FoodStock::Find(wire::Id<wire::Food> food_id) const {
  // A linear search; Merge looks a food up before adding it, which keeps one entry per id.
  const auto found =
      std::ranges::find_if(foods_, [&](const auto& food) { return food->cafe_food_id == food_id; });
  return found == foods_.end() ? nullptr : *found;
}

int FoodStock::GetCount(wire::Id<wire::Food> food_id) const {
  const auto food = Find(food_id);
  return food ? food->count : 0;
}

bool FoodStock::HasFoods(const std::vector<Recipe::RequiredFood>& needed) const {
  // A food without an entry counts as 0, so it fails the test as soon as one is needed.
  return std::ranges::all_of(needed, [&](const auto& food) { return GetCount(food.id) >= food.count; });
}

bool FoodStock::TakeFoods(const std::vector<Recipe::RequiredFood>& needed) {
  // Tested for the whole recipe first, so that a refusal leaves all counts untouched.
  if (!HasFoods(needed)) return false;
  for (const auto& [id, count] : needed) {
    // The entry may be missing even now, if the recipe asks for 0 of a food never held.
    if (const auto food = Find(id)) food->count -= count;
  }
  return true;
}

void FoodStock::Replace(const wire::List<wire::UserFood>& foods) {
  // Must come before the clear: no list means no news, not an empty stock.
  if (!foods) return;
  foods_.clear();
  Merge(foods);
}

void FoodStock::Merge(const wire::List<wire::UserFood>& foods) {
  for (const auto& news : foods) {
    if (const auto held = Find(news->_food_id)) {
      held->Update(*news);
    } else if (auto food = Food::FromUserFood(*news)) {
      foods_.push_back(std::move(food));
    }
  }
}

void FoodStock::TutorialUpdate() {
  wire::List<wire::UserFood> foods;
  for (const wire::FoodDefault& row : master::Table<wire::FoodDefault>()) {
    const int extra = row._food_id == kTutorialFood ? kTutorialExtra : 0;
    // Rows are numbered from 0 by the size of the list so far, and all carry the clock's present
    // time as their date.
    foods.push_back(std::make_shared<wire::UserFood>(
        wire::UserFood{foods.size(), row._food_id, row._food_count + extra, engine::TheClock().WallClock()}));
  }
  Replace(foods);
}

}  // namespace state
