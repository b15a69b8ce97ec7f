#pragma once
// Master tables: furniture.

#include "wire/record.h"

namespace wire {

// One furniture kind.
TABLE(Furniture) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);         // furniture name
  WIRE(std::string, flavor_text);  // description
  WIRE(int32_t, rarity);
  WIRE(int32_t, width);       // footprint along x in grid cells
  WIRE(int32_t, depth);       // footprint along y in grid cells
  WIRE(int32_t, height);      // the piece's height
  WIRE(int32_t, price_coin);  // coin price in the shop
  WIRE(int32_t, price_gem);   // gem price in the shop
  WIRE(int32_t, category);    // SymbolDefine::FurnitureCategory
  WIRE(int32_t, category_effect_value);
  WIRE(int32_t, stove_booking_num);  // how many cookings a stove can hold booked
  WIRE(int32_t, set_position);       // placement value of the server's row
  WIRE(int32_t, pile_up_flag);       // greater than 0: other furniture may be stacked on it
  WIRE(int32_t, passing_flag);       // greater than 0: characters may walk over it
  WIRE(uint64_t, furniture_effect_id);
  WIRE(bool, no_exchange_flag);  // cannot be exchanged
};

// The café effect of one furniture kind.
TABLE(FurnitureEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);  // the Furniture that has the effect
  WIRE(std::string, detail);     // effect text shown in the furniture information
  WIRE(int32_t, effect_type);    // SymbolDefine::CafeEffectable
  WIRE(float, effect_value);     // the effect's size
};

// One furniture kind offered by the furniture exchange.
TABLE(FurnitureExchangeFurniture) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, furniture_id);  // a Furniture that can be had by exchange
};

// One rarity that the furniture exchange takes.
TABLE(FurnitureExchangeRarity) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rarity);  // a furniture rarity that can be exchanged
};

}  // namespace wire
