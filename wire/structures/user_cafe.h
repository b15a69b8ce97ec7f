#pragma once
// The player's items, furniture and café.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// The count of one item that the player holds.
RECORD(UserItem) {
  WIRE(Id<struct UserItem>, id);
  WIRE(int32_t, useable_type);  // Wealth
  WIRE(uint64_t, useable_id);   // in the table of that kind
  WIRE(int32_t, num);
};

// How many of one furniture kind the player owns and has placed.
RECORD(UserFurniture) {
  WIRE(Id<struct UserFurniture>, id);
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, get_sum);  // owned
  WIRE(int32_t, set_sum);  // of these, placed in the café
  WIRE(bool, new_flag);    // not yet looked at
};

// One piece of furniture placed in the café.
RECORD(UserCafeFurniture) {
  WIRE(Id<struct UserCafeFurniture>, id);  // 0 until the server has given it one
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);  // Direction
  WIRE(bool, enabled_flag);  // can be used
};

// The café's floor and wall.
RECORD(UserCafe) {
  WIRE(Id<struct UserCafe>, id);
  WIRE(Id<struct Furniture>, floor_furniture_id);
  WIRE(Id<struct Furniture>, wall_furniture_id);
};

// One café buff started by a café item.
RECORD(UserCafeEffect) {
  WIRE(Id<struct UserCafeEffect>, id);
  WIRE(int32_t, item_type);
  WIRE(uint64_t, item_id);
  WIRE(base::DateTime, effect_end_time);
};

// The café's uptension period.
RECORD(UserUptension) {
  WIRE(Id<struct UserUptension>, id);
  WIRE(base::DateTime, effect_period_datetime);
};

}  // namespace wire
