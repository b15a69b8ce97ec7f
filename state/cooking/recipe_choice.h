#pragma once
// Which dishes the recipe list shows.

#include <memory>
#include <vector>

#include "state/cafe/cafe_define.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {

class DishData;

// What the player has chosen there, and finds again when he comes back.
struct RecipeChoice {
  enum class Tab { Normal, Event };
  // In the order of the sort list.
  enum class Order { Level, Grade, Number, PriceDown, PriceUp, TimeUp, TimeDown };

  wire::Id<wire::Dish> dish;  // 0: the first of the list
  CafeDefine::DishCategory category = CafeDefine::DishCategory::All;
  Order order = Order::Number;
  Tab tab = Tab::Normal;

  // One dish, in the tab where it stands.
  static RecipeChoice Of(wire::Id<wire::Dish> dish);

  // The dishes that the café's level allows, as the list shows them. Those that the player has never cooked
  // come as a beginner cooks them.
  std::vector<std::shared_ptr<DishData>> Dishes() const;

 private:
  bool IsShown(const DishData& dish) const;
  bool IsBefore(const DishData& a, const DishData& b) const;
};

}  // namespace state
