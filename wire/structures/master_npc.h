#pragma once
// Master tables: the computer-run café that a new player can visit.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The owner and look of the computer-run café.
TABLE(Npc) {
  WIRE(Id<struct Npc>, id);
  WIRE(std::string, user_name);
  WIRE(std::string, one_word_message);
  WIRE(int32_t, lv);
  WIRE(std::string, cafe_name);
  WIRE(int32_t, space_expansion_num);
  WIRE(Id<struct AvatarCostume>, avatar_costume_id);
  WIRE_KEY(Id<struct Furniture>, floor_furniture_id, "floor_funiture_id");
  WIRE_KEY(Id<struct Furniture>, wall_furniture_id, "wall_funiture_id");
  WIRE(Id<struct Stage>, puzzle_best_stage_id);
  WIRE(int32_t, puzzle_best_score);
};

// One piece of its furniture.
TABLE(NpcCafeFurniture) {
  WIRE(Id<struct NpcCafeFurniture>, id);
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);  // Direction
};

// One clerk working there.
TABLE(NpcClerk) {
  WIRE(Id<struct NpcClerk>, id);
  WIRE(Id<struct Npc>, npc_id);
  WIRE(Id<struct Clerk>, clerk_id);
};

// One cooking on one of its stoves.
TABLE(NpcCooking) {
  WIRE(Id<struct NpcCooking>, id);
  WIRE(Id<struct NpcCafeFurniture>, npc_cafe_furniture_id);  // the stove
  WIRE(Id<struct Dish>, dish_id);
};

// One tray on one of its catering tables.
TABLE(NpcTrayService) {
  WIRE(uint32_t, id);
  WIRE(Id<struct Npc>, npc_id);
  WIRE(Id<struct NpcCafeFurniture>, npc_cafe_furniture_id);  // the catering table
  WIRE(Id<struct Dish>, dish_id);
};

}  // namespace wire
