#pragma once
// Master tables: the café that a new player can visit.

#include "wire/record.h"

namespace wire {

// The owner and look of the computer-run café.
TABLE(Npc) {
  WIRE(uint64_t, id);
  WIRE(std::string, user_name);
  WIRE(std::string, one_word_message);
  WIRE(int32_t, lv);
  WIRE(std::string, cafe_name);
  WIRE(int32_t, space_expansion_num);
  WIRE(uint64_t, avatar_costume_id);
  WIRE(uint64_t, floor_funiture_id);
  WIRE(uint64_t, wall_funiture_id);
  WIRE(uint64_t, puzzle_best_stage_id);
  WIRE(int32_t, puzzle_best_score);
};

// One piece of its furniture.
TABLE(NpcCafeFurniture) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);  // SymbolDefine::Direction
};

// One clerk working there.
TABLE(NpcClerk) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, npc_id);
  WIRE(uint64_t, clerk_id);
};

// One cooking on one of its stoves.
TABLE(NpcCooking) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, npc_cafe_furniture_id);  // the stove
  WIRE(uint64_t, dish_id);
};

// One tray on one of its catering tables.
TABLE(NpcTrayService) {
  WIRE(uint32_t, id);
  WIRE(uint64_t, npc_id);
  WIRE(uint64_t, npc_cafe_furniture_id);  // the catering table
  WIRE(uint64_t, dish_id);
};

}  // namespace wire
