#pragma once
// The player's items, furniture and café.

#include "wire/record.h"

namespace wire {

// The count of one item that the player holds.
RECORD(UserItem) {
  WIRE(uint64_t, id);
  WIRE(int32_t, useable_type);  // SymbolDefine::Wealth
  WIRE(uint64_t, useable_id);   // in the table of that kind
  WIRE(int32_t, num);
};

// How many of one furniture kind the player owns and has placed.
RECORD(UserFurniture) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, get_sum);  // owned
  WIRE(int32_t, set_sum);  // of these, placed in the café
  WIRE(bool, new_flag);    // not yet looked at
};

// One piece of furniture placed in the café.
RECORD(UserCafeFurniture) {
  WIRE(uint64_t, id);  // 0 until the server has given it one
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);  // SymbolDefine::Direction
  WIRE(bool, enabled_flag);  // can be used
};

// The café's floor and wall.
RECORD(UserCafe) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, floor_furniture_id);
  WIRE(uint64_t, wall_furniture_id);
};

// One café buff started by a café item.
RECORD(UserCafeEffect) {
  WIRE(uint64_t, id);
  WIRE(int32_t, item_type);
  WIRE(uint64_t, item_id);
  WIRE(base::DateTime, effect_end_time);
};

// The café's up-tension period.
RECORD(UserUptension) {
  WIRE(uint64_t, id);
  WIRE(base::DateTime, effect_period_datetime);
};

}  // namespace wire
