#pragma once
// Master tables: furniture.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One furniture kind.
TABLE(Furniture) {
  WIRE(Id<struct Furniture>, id);
  WIRE(std::string, name);
  WIRE(std::string, flavor_text);
  WIRE(int32_t, rarity);
  WIRE(int32_t, width);  // squares along x
  WIRE(int32_t, depth);  // squares along y
  WIRE(int32_t, height);
  WIRE(int32_t, price_coin);
  WIRE(int32_t, price_gem);
  WIRE(int32_t, category);  // FurnitureCategory
  WIRE(int32_t, category_effect_value);
  WIRE(int32_t, stove_booking_num);  // cookings that a stove can hold
  WIRE(int32_t, set_position);
  WIRE(int32_t, pile_up_flag);  // above 0: other pieces may be placed on it
  WIRE(int32_t, passing_flag);  // above 0: people may walk over it
  WIRE(Id<struct FurnitureEffect>, furniture_effect_id);
  WIRE(bool, no_exchange_flag);
};

// The café effect of one furniture kind.
TABLE(FurnitureEffect) {
  WIRE(Id<struct FurnitureEffect>, id);
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(std::string, detail);
  WIRE(int32_t, effect_type);  // CafeEffectable
  WIRE(float, effect_value);
};

// One furniture kind offered by the furniture exchange.
TABLE(FurnitureExchangeFurniture) {
  WIRE(Id<struct FurnitureExchangeFurniture>, id);
  WIRE(Id<struct Furniture>, furniture_id);
};

// One rarity that the furniture exchange takes.
TABLE(FurnitureExchangeRarity) {
  WIRE(Id<struct FurnitureExchangeRarity>, id);
  WIRE(int32_t, rarity);
};

}  // namespace wire
