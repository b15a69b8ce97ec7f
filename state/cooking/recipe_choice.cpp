/*
 * Makes the recipe list from the player's choice of tab, category and order. Dishes walks the
 * master table, drops what the café's level or IsShown rules out, and sorts the rest with
 * IsBefore. The list is built anew at each call, so it follows changes in level and grades.
 */
#include "state/cooking/recipe_choice.h"

#include <algorithm>
#include <utility>

#include "state/cafe/cafe.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace state {

RecipeChoice RecipeChoice::Of(wire::Id<wire::Dish> dish) {
  // The recipe is built only for its categories, so grade 0 will do. A dish without master data
  // has no categories and lands in the normal tab.
  return {.dish = dish, .tab = Recipe(dish, 0).IsEventDish() ? Tab::Event : Tab::Normal};
}

std::vector<std::shared_ptr<Dish>> RecipeChoice::Dishes() const {
  const auto& player = *ThePlayer().cafe->dishes;
  // While this step runs, its dish is the whole list, whatever the level, tab and category.
  if (Tutorials::Running<CreateDishStep>()) return {player.GetOrBeginners(CreateDishStep::kDishId)};
  std::vector<std::shared_ptr<Dish>> dishes;
  const int level = ThePlayer().user->status.cafe_level;
  for (const wire::Dish& row : master::Table<wire::Dish>()) {
    if (row._need_lv > level) continue;
    // IsShown runs before the move, while the pointer still holds the dish.
    if (auto dish = player.GetOrBeginners(row._id); IsShown(*dish)) dishes.push_back(std::move(dish));
  }
  std::ranges::sort(dishes, [this](const auto& a, const auto& b) { return IsBefore(*a, *b); });
  return dishes;
}

bool RecipeChoice::IsShown(const Dish& dish) const {
  const bool is_event = dish.recipe.IsEventDish();
  // The tab decides first, so a category can only narrow it down.
  if (is_event != (tab == Tab::Event)) return false;
  if (category == DishCategory::All) return true;
  // Is true whenever it is reached in the normal tab, and false in the event tab.
  if (category == DishCategory::NotEvent) return !is_event;
  return dish.recipe.IsInCategory(category);
}

bool RecipeChoice::IsBefore(const Dish& a, const Dish& b) const {
  const Recipe &x = a.recipe, &y = b.recipe;
  // Equal values fall back to the lower id, in descending orders too. std::sort doesn't keep the
  // order of equal elements, so without this they could change places.
  const auto by = [&](const auto& first, const auto& second) {
    return first != second ? first < second : x.dish_id < y.dish_id;
  };
  switch (order) {
    case Order::Level:
      // Swapped arguments make the order descending: levels 7 and 3 compare as 3 < 7, so the 7
      // comes first.
      return by(y.creation_level, x.creation_level);
    case Order::Grade:
      return by(b.grade.level, a.grade.level);
    case Order::Number:
      // The event tab starts with the highest id, the normal tab with the lowest.
      return tab == Tab::Event ? by(y.dish_id, x.dish_id) : by(x.dish_id, y.dish_id);
    case Order::PriceDown:
      return by(y.price, x.price);
    case Order::PriceUp:
      return by(x.price, y.price);
    case Order::TimeUp:
      return by(x.creation_time, y.creation_time);
    case Order::TimeDown:
      return by(y.creation_time, x.creation_time);
  }
  return false;
}

}  // namespace state
