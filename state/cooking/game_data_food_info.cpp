/*
 * Keeps the player's foods as one list of shared entries that lookups, checks and cooking costs go
 * through. Server lists come in by ReplaceData, which empties the list first, or by MergeData
 * alone, which leaves foods that aren't in the reply as they are. The tutorial builds such a list
 * itself and sends it down the same path.
 */
#include "state/cooking/game_data_food_info.h"

#include <algorithm>

#include "engine/object/clock.h"
#include "state/cooking/food_data.h"
#include "state/names.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/user_kitchen.h"

namespace game {
namespace {

// The tutorial's dish needs more of it than a new player gets.
constexpr uint64_t kTutorialFood = 1001;
constexpr int kTutorialExtra = 5;

}  // namespace

std::shared_ptr<FoodData> GameDataFoodInfo::GetFoodData(uint64_t foodId) const {
  const auto found =
      std::ranges::find_if(foods_, [&](const auto& food) { return food->CafeFoodId == foodId; });
  return found == foods_.end() ? nullptr : *found;
}

int GameDataFoodInfo::GetCount(uint64_t foodId) const {
  const auto food = GetFoodData(foodId);
  return food ? food->Count : 0;
}

// A food that isn't held counts as 0, and an empty list of needs is met.
bool GameDataFoodInfo::IsNeedFoodFill(const std::vector<CuisineMasterData::RequiredFood>& needed) const {
  return std::ranges::all_of(needed, [&](const auto& food) { return GetCount(food.id) >= food.count; });
}

bool GameDataFoodInfo::MinusFood(const std::vector<CuisineMasterData::RequiredFood>& needed) {
  // Checks all foods before it takes the first, so a refusal leaves every count unchanged.
  if (!IsNeedFoodFill(needed)) return false;
  for (const auto& [id, count] : needed) {
    // A need of 0 passes the check even for a food that isn't held, so there may be no entry here.
    if (const auto food = GetFoodData(id)) food->Count -= count;
  }
  return true;
}

void GameDataFoodInfo::ReplaceData(const wire::List<wire::UserFood>& foods) {
  // A list that tests false leaves the foods alone; without this they would be cleared.
  if (!foods) return;
  foods_.clear();
  MergeData(foods);
}

void GameDataFoodInfo::MergeData(const wire::List<wire::UserFood>& foods) {
  for (const auto& news : foods) {
    // Updates the entry in place, so pointers from GetFoodData see the new count. An id that comes
    // twice in one list updates the entry that its first record added.
    if (const auto held = GetFoodData(news->_food_id)) {
      held->UpdateData(*news);
    } else if (auto food = FoodData::FromUserFood(*news)) {
      foods_.push_back(std::move(food));
    }
  }
}

void GameDataFoodInfo::TutorialUpdateData() {
  wire::List<wire::UserFood> foods;
  for (const wire::FoodDefault& row : master::Table<wire::FoodDefault>()) {
    // If the row gives 10 of food 1001, the player gets 15; other foods keep the row's count.
    const int extra = row._food_id == kTutorialFood ? kTutorialExtra : 0;
    foods.push_back(std::make_shared<wire::UserFood>(
        wire::UserFood{foods.size(), row._food_id, row._food_count + extra, TheClock().WallClock()}));
  }
  ReplaceData(foods);
}

}  // namespace game
