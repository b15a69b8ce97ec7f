#pragma once
// Master tables: foods, dishes and grades.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One café food (ingredient).
TABLE(Food) {
  WIRE(Id<struct Food>, id);
  WIRE(int32_t, food_type);  // FoodRarity
  WIRE(std::string, name);
  WIRE(std::string, flavor_text);
};

// One puzzle food, the piece on the puzzle board that yields a café food.
TABLE(Vege) {
  WIRE(Id<struct Vege>, id);
  WIRE(int32_t, food_hp);
  WIRE(int32_t, point);
  WIRE(int32_t, get_rate);
  WIRE(Id<struct Food>, food_id);  // what the piece yields
};

// One dish.
TABLE(Dish) {
  WIRE(Id<struct Dish>, id);
  WIRE(int32_t, type);
  WIRE(std::string, name);
  WIRE(int32_t, need_lv);     // café level
  WIRE(int32_t, create_num);  // dishes in one cooking
  WIRE(int32_t, price);       // of one dish without a grade
  WIRE(int32_t, exp);         // the same
  WIRE(int32_t, event_point);
  WIRE(int32_t, tray_services_num);
  WIRE(base::Duration, tray_services_time);  // for which a tray lasts
  WIRE(int32_t, filter_category1);           // filter of the dish list, DishFilterCategory
  WIRE(int32_t, filter_category2);
  WIRE(int32_t, filter_category3);
  WIRE(std::string, friend_shrink_time);
  WIRE(std::string, friend_not_support_time);
};

// One ingredient of a dish's recipe.
TABLE(NeedFood) {
  WIRE(Id<struct NeedFood>, id);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, selectable_type);  // NeedKind
  WIRE(uint64_t, selectable_id);
  WIRE(int32_t, num);  // for one cooking
};

// One grade of a dish.
TABLE(Grade) {
  WIRE(Id<struct Grade>, id);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, grade_type);              // Medal
  WIRE(base::Duration, create_end_time);  // cooking time at this grade
  WIRE(int32_t, next_grade_up_num);       // dishes to cook for the next grade
};

}  // namespace wire
