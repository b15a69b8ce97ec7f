#pragma once
// Master tables: the café's limits and what a new player starts with.

#include "wire/record.h"

namespace wire {

// The café's limits at one café level.
TABLE(Level) {
  WIRE(uint64_t, id);
  WIRE(int32_t, level);                    // the café level that the row describes
  WIRE(uint64_t, adventure_id);            // the Adventure (story) that opens at this level
  WIRE(int32_t, next_up_exp);              // café experience needed for the next level
  WIRE(int32_t, add_cafe_space_limit);     // how many floor expansions the café may have at this level
  WIRE(int32_t, friend_limit);             // most friends
  WIRE(int32_t, dish_stock_limit);         // most dishes in stock
  WIRE(int32_t, cafe_deck_clerk_limit);    // most clerks in the café deck
  WIRE(int32_t, cafe_tray_service_limit);  // most catering tables (trays) placed
  WIRE(int32_t, cafe_stove_limit);         // most stoves placed
  WIRE(int32_t, cafe_table_limit);         // most tables placed
  WIRE(int32_t, takeout_customer_limit);   // most takeout customers at once
  WIRE(int32_t, special_customer_limit);   // most special customers at once
};

// The café floor after a number of expansions.
TABLE(AddCafeSpace) {
  WIRE(uint64_t, id);
  WIRE(int32_t, count);                 // the number of expansions bought that this row describes
  WIRE(int32_t, spaces_num);            // size of the opened floor
  WIRE(int32_t, cafe_furniture_limit);  // most furniture pieces placed at this size
  WIRE(int32_t, next_need_coin);        // coins for the next expansion
  WIRE(int32_t, next_need_gem);         // gems for the next expansion
};

// Name and text of a café buff kind, for the buff list.
TABLE(CafeEffectableDetail) {
  WIRE(uint64_t, id);
  WIRE(int32_t, cafe_effectable_type);  // the buff kind, SymbolDefine::CafeEffectable
  WIRE(std::string, name);              // buff name in the buff list
  WIRE(std::string, detail);            // buff description
};

// The floor and wall of a new café.
TABLE(CafeDefault) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, floor_funiture_id);  // the Furniture row of a new café's floor
  WIRE(uint64_t, wall_funiture_id);   // the Furniture row of a new café's wall
};

// One piece of a new café's furniture.
TABLE(CafeFurnitureDefault) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, position_x);  // grid column
  WIRE(int32_t, position_y);  // grid row
  WIRE(int32_t, direction);   // facing, SymbolDefine::Direction
  WIRE(bool, enabled_flag);   // placed usable
};

// One food that a new player holds.
TABLE(FoodDefault) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, food_id);
  WIRE(int32_t, food_count);  // how many
};

// One part of a new avatar.
TABLE(AvatarCostumeDefault) {
  WIRE(uint64_t, id);
  WIRE(int32_t, equipable_type);      // the part slot, SymbolDefine::AvatorCostume
  WIRE(uint64_t, avatar_costume_id);  // the AvatarCostume of a new avatar in that slot
  WIRE(bool, first_equipped_flag);    // worn from the start (true) or only owned (false)
};

}  // namespace wire
