#pragma once
// Master tables: the café's limits and what a new player starts with.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The café's limits at one café level.
TABLE(Level) {
  WIRE(Id<struct Level>, id);
  WIRE(int32_t, level);
  WIRE(Id<struct Adventure>, adventure_id);  // the story that opens at this level
  WIRE(int32_t, next_up_exp);                // to the next level
  WIRE(int32_t, add_cafe_space_limit);       // expansions of the floor
  WIRE(int32_t, friend_limit);
  WIRE(int32_t, dish_stock_limit);
  WIRE(int32_t, cafe_deck_clerk_limit);
  WIRE(int32_t, cafe_tray_service_limit);  // catering tables
  WIRE(int32_t, cafe_stove_limit);
  WIRE(int32_t, cafe_table_limit);
  WIRE(int32_t, takeout_customer_limit);  // at once
  WIRE(int32_t, special_customer_limit);  // at once
};

// The café floor after a number of expansions.
TABLE(AddCafeSpace) {
  WIRE(Id<struct AddCafeSpace>, id);
  WIRE(int32_t, count);       // of expansions bought
  WIRE(int32_t, spaces_num);  // side of the open floor, in squares
  WIRE(int32_t, cafe_furniture_limit);
  WIRE(int32_t, next_need_coin);  // for the next expansion
  WIRE(int32_t, next_need_gem);
};

// Name and text of a café buff kind, for the buff list.
TABLE(CafeEffectableDetail) {
  WIRE(Id<struct CafeEffectableDetail>, id);
  WIRE(int32_t, cafe_effectable_type);  // CafeEffectable
  WIRE(std::string, name);
  WIRE(std::string, detail);
};

// The floor and wall of a new café.
TABLE(CafeDefault) {
  WIRE(Id<struct CafeDefault>, id);
  WIRE_KEY(Id<struct Furniture>, floor_furniture_id, "floor_funiture_id");
  WIRE_KEY(Id<struct Furniture>, wall_furniture_id, "wall_funiture_id");
};

// One piece of a new café's furniture.
TABLE(CafeFurnitureDefault) {
  WIRE(Id<struct CafeFurnitureDefault>, id);
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);  // Direction
  WIRE(bool, enabled_flag);
};

// One food that a new player holds.
TABLE(FoodDefault) {
  WIRE(Id<struct FoodDefault>, id);
  WIRE(Id<struct Food>, food_id);
  WIRE(int32_t, food_count);
};

// One part of a new avatar.
TABLE(AvatarCostumeDefault) {
  WIRE(Id<struct AvatarCostumeDefault>, id);
  WIRE(int32_t, equipable_type);  // AvatarSlot
  WIRE(Id<struct AvatarCostume>, avatar_costume_id);
  WIRE(bool, first_equipped_flag);  // worn from the start, not only owned
};

}  // namespace wire
