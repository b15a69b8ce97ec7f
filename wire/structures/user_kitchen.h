#pragma once
// The player's foods, dishes, stoves and trays.

#include "wire/record.h"

namespace wire {

// One ingredient that the player holds.
RECORD(UserFood) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, food_id);
  WIRE(int32_t, num);                   // how many the player holds
  WIRE(base::DateTime, last_get_time);  // when the food was last obtained
};

// The stock of one dish.
RECORD(UserDish) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, dish_id);
  WIRE(int32_t, num);                   // dishes in stock
  WIRE(base::DateTime, last_get_time);  // when the dish was last obtained
};

// The cooking grade of one dish.
RECORD(UserGrade) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, dish_id);
  WIRE(uint64_t, grade_id);
  WIRE(base::DateTime, last_get_time);  // when the grade was last raised
  WIRE(int32_t, create_num);            // how many of this dish the player has cooked
};

// One cooking in progress on a stove.
RECORD(UserCooking) {
  WIRE(uint64_t, id);                      // record id of the cooking
  WIRE(uint64_t, user_cafe_furniture_id);  // the placed stove (UserCafeFurniture.id) that cooks
  WIRE(uint64_t, dish_id);
  WIRE(base::DateTime, cooking_start_time);  // when cooking started
  WIRE(base::DateTime, cooking_end_time);    // when the dish is done
  WIRE(int32_t, cooking_num);                // dishes this cooking makes
  WIRE(base::Span, cooking_time_short);  // time taken off the cooking time by the clerks' specialty effects
  WIRE(int32_t, cooking_add_num);        // extra dishes added by the clerks' specialty effects
};

// One tray of dishes set out on a catering table.
RECORD(UserTrayService) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_cafe_furniture_id);  // the placed catering table that holds the tray
  WIRE(uint64_t, dish_id);
  WIRE(base::DateTime, tray_services_start_time);  // when the tray was set out
  WIRE(base::DateTime, tray_services_end_time);    // when the tray is sold out
  WIRE(int32_t, num);                              // dishes left on the tray
};

}  // namespace wire
