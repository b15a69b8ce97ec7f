#pragma once
// The data of a dish, from its recipe and its grade.

#include <cstdint>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/cafe/cafe_kinds.h"
#include "wire/id.h"

namespace wire {
struct Dish;
struct Food;
}  // namespace wire

namespace state {

// The event points for a number of dishes: the dishes' own, and what clothes, furniture and an item add, in
// percent.
struct EventPointResult {
  int base_point = 0;  // of one dish
  int count = 0;
  int add_percent_avatar = 0;
  int add_percent_furniture = 0;
  int add_percent_item = 0;

  int AddPoint() const;
  int TotalPoint() const { return base_point * count + AddPoint(); }
};

struct Recipe {
  // A food that one cooking uses up.
  struct RequiredFood {
    wire::Id<wire::Food> id;
    int count = 0;
  };

  Recipe() = default;
  // The dish at a grade. An unknown dish has only its id.
  Recipe(wire::Id<wire::Dish> id, int grade);

  wire::Id<wire::Dish> dish_id;
  std::string dish_name;
  int dish_type = 0;
  std::vector<int> dish_category;  // wire::DishFilterCategory
  std::vector<RequiredFood> required_foods;
  int creation_level = 0;        // café level from which it can be cooked
  base::Duration creation_time;  // of one cooking
  int creation_count = 0;        // dishes that one cooking yields
  int tray_service_num = 1;      // dishes that customers take from a tray at a time
  base::Duration order_time;     // how long that lasts, before the café's effects
  int price = 0;                 // coins of one dish
  float exp = 0;                 // café experience of one dish

  // The ids of the foods it needs, for the clerks' specialties.
  std::vector<wire::Id<wire::Food>> RequiredFoodIds() const;
  // Whether it belongs to a category of the lists.
  bool IsInCategory(DishCategory category) const;
  bool IsEventDish() const { return IsInCategory(DishCategory::Event); }
  // The event points for `count` dishes, with the café's current effects.
  EventPointResult GetEventPointEfficacyResult(int count) const;

  // How many dishes must be made at a grade before it rises.
  static uint64_t GetNextLevelExp(wire::Id<wire::Dish> dish_id, int now_level);

 private:
  int event_point_ = 0;
};

namespace DishPictures {
// The bundle of a dish's picture, and the picture's name in it.
std::string GetAtlasAssetName(wire::Id<wire::Dish> dish_id);
std::string GetSpriteName(wire::Id<wire::Dish> dish_id);
}  // namespace DishPictures

}  // namespace state
