#pragma once
// Which dishes the recipe list shows.

#include <memory>
#include <vector>

#include "state/cafe/cafe_kinds.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {

class Dish;

// What the player has chosen in the recipe list. It is kept for the next visit.
struct RecipeChoice {
  enum class Tab { Normal, Event };
  // In the order of the sort list.
  enum class Order { Level, Grade, Number, PriceDown, PriceUp, TimeUp, TimeDown };

  wire::Id<wire::Dish> dish;  // 0: the first of the list
  DishCategory category = DishCategory::All;
  Order order = Order::Number;
  Tab tab = Tab::Normal;

  // Selects one dish, in the tab that shows it.
  static RecipeChoice Of(wire::Id<wire::Dish> dish);

  // The dishes in the list, which the café's level allows. Those that the player has never cooked are as a
  // beginner cooks them.
  std::vector<std::shared_ptr<Dish>> Dishes() const;

 private:
  bool IsShown(const Dish& dish) const;
  bool IsBefore(const Dish& a, const Dish& b) const;
};

}  // namespace state
