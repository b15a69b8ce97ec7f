#pragma once
// The player's items, furniture and café.

#include "wire/record.h"

namespace wire {

// The count of one item that the player holds.
RECORD(UserItem) {
  WIRE(uint64_t, id);
  WIRE(int32_t, useable_type);  // kind of item, SymbolDefine::Wealth
  WIRE(uint64_t, useable_id);   // the item's row in the master table of that kind
  WIRE(int32_t, num);           // how many the player holds
};

// How many of one furniture kind the player owns and has placed.
RECORD(UserFurniture) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, get_sum);  // how many of this furniture the player owns
  WIRE(int32_t, set_sum);  // how many of them are placed in the café
  WIRE(bool, new_flag);    // "new" mark of furniture not yet looked at
};

// One piece of furniture placed in the café.
RECORD(UserCafeFurniture) {
  WIRE(uint64_t, id);  // the placement's server id
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, position_x);  // grid column of the placement
  WIRE(int32_t, position_y);  // grid row of the placement
  WIRE(int32_t, direction);   // facing, SymbolDefine::Direction
  WIRE(bool, enabled_flag);   // true while the piece is usable in the café
};

// The café's floor and wall.
RECORD(UserCafe) {
  WIRE(uint64_t, id);                  // café id
  WIRE(uint64_t, floor_furniture_id);  // the Furniture row laid as floor
  WIRE(uint64_t, wall_furniture_id);   // the Furniture row used as wall
};

// One café buff started by a café item.
RECORD(UserCafeEffect) {
  WIRE(uint64_t, id);
  WIRE(int32_t, item_type);               // kind of the item that started the effect
  WIRE(uint64_t, item_id);                // the ItemCafe row used
  WIRE(base::DateTime, effect_end_time);  // when the effect ends
};

// The café's up-tension period.
RECORD(UserUptension) {
  WIRE(uint64_t, id);
  WIRE(base::DateTime, effect_period_datetime);  // when the current up-tension period ends
};

}  // namespace wire
