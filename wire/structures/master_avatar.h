#pragma once
// Master tables: costumes.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One costume part.
TABLE(AvatarCostume) {
  WIRE(Id<struct AvatarCostume>, id);
  WIRE(std::string, name);
  WIRE(std::string, detail);
  WIRE(int32_t, rarity);
  WIRE(int32_t, equipable_type);  // AvatarSlot
  WIRE(int32_t, equipable_sort_priority);
  WIRE(int32_t, avatar_costume_color_id);  // an AvatarCostumeColor
  WIRE(int32_t, price_coin);
  WIRE(int32_t, price_gem);
  WIRE(bool, selectable_tutorial);  // can be chosen in the first tutorial
};

// One colour of the costume palette.
TABLE(AvatarCostumeColor) {
  WIRE(Id<struct AvatarCostumeColor>, id);
  WIRE(std::string, color_code);
};

// The café effect of one costume.
TABLE(AvatarCostumeEffect) {
  WIRE(Id<struct AvatarCostumeEffect>, id);
  WIRE(Id<struct AvatarCostume>, avatar_costume_id);
  WIRE(std::string, detail);
  WIRE(int32_t, effect_type);  // CafeEffectable
  WIRE(float, effect_value);
};

}  // namespace wire
