#pragma once
// Master tables: foods, dishes and grades.

#include "wire/record.h"

namespace wire {

// One café food (ingredient).
TABLE(Food) {
  WIRE(uint64_t, id);
  WIRE(int32_t, food_type);        // SymbolDefine::Food: 0 normal, 1 rare
  WIRE(std::string, name);         // food name
  WIRE(std::string, flavor_text);  // description
};

// One puzzle food, the piece on the puzzle board that yields a café food.
TABLE(Vege) {
  WIRE(uint64_t, id);       // the puzzle food id (the pieces on the board
  WIRE(int32_t, food_hp);   // hit points of a piece on the board
  WIRE(int32_t, point);     // points of a piece
  WIRE(int32_t, get_rate);  // a rate of the piece
  WIRE(uint64_t, food_id);  // the café Food that the piece yields
};

// One dish.
TABLE(Dish) {
  WIRE(uint64_t, id);
  WIRE(int32_t, type);                   // dish kind
  WIRE(std::string, name);               // dish name
  WIRE(int32_t, need_lv);                // café level at which the dish can be cooked
  WIRE(int32_t, create_num);             // dishes made by one cooking
  WIRE(int32_t, price);                  // coin price of one dish at grade level 0
  WIRE(int32_t, exp);                    // café experience of one dish at grade level 0
  WIRE(int32_t, event_point);            // event points of one dish
  WIRE(int32_t, tray_services_num);      // servings on one tray
  WIRE(base::Span, tray_services_time);  // base time that a tray lasts
  WIRE(int32_t, filter_category1);       // filter of the dish list, SymbolDefine::DishFilterCategory
  WIRE(int32_t, filter_category2);
  WIRE(int32_t, filter_category3);
  WIRE(std::string, friend_shrink_time);       // text of the server's row
  WIRE(std::string, friend_not_support_time);  // text of the server's row
};

// One ingredient of a dish's recipe.
TABLE(NeedFood) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, selectable_type);  // SymbolDefine::NeedFood: 0 a food, 1 a dish
  WIRE(uint64_t, selectable_id);   // the Food or Dish needed
  WIRE(int32_t, num);              // how many per cooking
};

// One grade of a dish.
TABLE(Grade) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, grade_type);          // the grade, SymbolDefine::Grade
  WIRE(base::Span, create_end_time);  // cooking time of the dish at this grade
  WIRE(int32_t, next_grade_up_num);   // dishes to cook to reach the next grade
};

}  // namespace wire
