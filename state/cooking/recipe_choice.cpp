#include "state/cooking/recipe_choice.h"

#include <algorithm>

#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/create_dish.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

using CafeDefine::CuisineCategory;

RecipeChoice RecipeChoice::Of(uint64_t dish) {
  return {.dish = dish, .tab = CuisineMasterData(dish, 0).isEventCuisine() ? Tab::Event : Tab::Normal};
}

std::vector<std::shared_ptr<CuisineData>> RecipeChoice::Dishes() const {
  const auto& player = *GameDataInfo::Inst().CafeInfo->CuisineData;
  if (TutorialManager::Util::Running<CreateDish>()) return {player.GetOrBeginners(CreateDish::DishId)};
  std::vector<std::shared_ptr<CuisineData>> dishes;
  const int level = GameDataInfo::Inst().User->UserStatus.ReviewsLevel;
  for (const wire::Dish& row : master::Table<wire::Dish>()) {
    if (row._need_lv > level) continue;
    if (auto dish = player.GetOrBeginners(row._id); IsShown(*dish)) dishes.push_back(std::move(dish));
  }
  std::ranges::sort(dishes, [this](const auto& a, const auto& b) { return IsBefore(*a, *b); });
  return dishes;
}

bool RecipeChoice::IsShown(const CuisineData& dish) const {
  const bool is_event = dish.data.isEventCuisine();
  if (is_event != (tab == Tab::Event)) return false;
  if (category == CuisineCategory::All) return true;
  if (category == CuisineCategory::NotEvent) return !is_event;
  return dish.data.CheckCategory(category);
}

bool RecipeChoice::IsBefore(const CuisineData& a, const CuisineData& b) const {
  const CuisineMasterData &x = a.data, &y = b.data;
  const auto by = [&](const auto& first, const auto& second) {
    return first != second ? first < second : x.cuisineId < y.cuisineId;
  };
  switch (order) {
    case Order::Level:
      return by(y.creationLevel, x.creationLevel);
    case Order::Grade:
      return by(b.CookSkill.Level, a.CookSkill.Level);
    case Order::Number:
      return tab == Tab::Event ? by(y.cuisineId, x.cuisineId) : by(x.cuisineId, y.cuisineId);
    case Order::PriceDown:
      return by(y.price, x.price);
    case Order::PriceUp:
      return by(x.price, y.price);
    case Order::TimeUp:
      return by(x.creationTime, y.creationTime);
    case Order::TimeDown:
      return by(y.creationTime, x.creationTime);
  }
  return false;
}

}  // namespace game
