#pragma once
// Master tables: the café that a new player can visit.

#include "wire/record.h"

namespace wire {

// The owner and look of the computer-run café.
TABLE(Npc) {
  WIRE(uint64_t, id);
  WIRE(std::string, user_name);         // a player name of the row
  WIRE(std::string, one_word_message);  // greeting line shown in the computer-run café
  WIRE(int32_t, lv);                    // café level of the computer-run café
  WIRE(std::string, cafe_name);
  WIRE(int32_t, space_expansion_num);  // floor expansions
  WIRE(uint64_t, avatar_costume_id);
  WIRE(uint64_t, floor_funiture_id);     // the Furniture laid as floor
  WIRE(uint64_t, wall_funiture_id);      // the Furniture used as wall
  WIRE(uint64_t, puzzle_best_stage_id);  // the Stage of the best score shown in the profile
  WIRE(int32_t, puzzle_best_score);      // the best puzzle score shown in the profile
};

// One piece of its furniture.
TABLE(NpcCafeFurniture) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, position_x);  // grid column
  WIRE(int32_t, position_y);  // grid row
  WIRE(int32_t, direction);   // facing, SymbolDefine::Direction
};

// One clerk working there.
TABLE(NpcClerk) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, npc_id);  // the computer-run café
  WIRE(uint64_t, clerk_id);
};

// One cooking on one of its stoves.
TABLE(NpcCooking) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, npc_cafe_furniture_id);  // the stove (an NpcCafeFurniture.id) that cooks
  WIRE(uint64_t, dish_id);
};

// One tray on one of its catering tables.
TABLE(NpcTrayService) {
  WIRE(uint32_t, id);
  WIRE(uint64_t, npc_id);                 // the computer-run café
  WIRE(uint64_t, npc_cafe_furniture_id);  // the catering table (an NpcCafeFurniture.id)
  WIRE(uint64_t, dish_id);                // the Dish on the tray (shown with 999 servings)
};

}  // namespace wire
