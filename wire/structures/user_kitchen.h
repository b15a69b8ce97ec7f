#pragma once
// The player's foods, dishes, stoves and trays.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// One ingredient that the player holds.
RECORD(UserFood) {
  WIRE(Id<struct UserFood>, id);
  WIRE(Id<struct Food>, food_id);
  WIRE(int32_t, num);
  WIRE(base::DateTime, last_get_time);
};

// The stock of one dish.
RECORD(UserDish) {
  WIRE(Id<struct UserDish>, id);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, num);
  WIRE(base::DateTime, last_get_time);
};

// The cooking grade of one dish.
RECORD(UserGrade) {
  WIRE(Id<struct UserGrade>, id);
  WIRE(Id<struct Dish>, dish_id);
  WIRE(Id<struct Grade>, grade_id);
  WIRE(base::DateTime, last_get_time);
  WIRE(int32_t, create_num);  // dishes cooked so far
};

// One cooking in progress on a stove.
RECORD(UserCooking) {
  WIRE(Id<struct UserCooking>, id);
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the stove
  WIRE(Id<struct Dish>, dish_id);
  WIRE(base::DateTime, cooking_start_time);
  WIRE(base::DateTime, cooking_end_time);
  WIRE(int32_t, cooking_num);                // dishes
  WIRE(base::Duration, cooking_time_short);  // taken off by the deck's specialities
  WIRE(int32_t, cooking_add_num);            // extra dishes by the same
};

// One tray of dishes set out on a catering table.
RECORD(UserTrayService) {
  WIRE(Id<struct UserTrayService>, id);
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the catering table
  WIRE(Id<struct Dish>, dish_id);
  WIRE(base::DateTime, tray_services_start_time);
  WIRE(base::DateTime, tray_services_end_time);  // when it is sold out
  WIRE(int32_t, num);                            // dishes left
};

}  // namespace wire
