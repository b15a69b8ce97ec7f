#pragma once
// Master tables: costumes.

#include "wire/record.h"

namespace wire {

// One costume part.
TABLE(AvatarCostume) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);    // costume name
  WIRE(std::string, detail);  // description
  WIRE(int32_t, rarity);
  WIRE(int32_t, equipable_type);           // the part slot, SymbolDefine::AvatorCostume
  WIRE(int32_t, equipable_sort_priority);  // sort order within the slot's list
  WIRE(int32_t, avatar_costume_color_id);  // the AvatarCostumeColor of the part
  WIRE(int32_t, price_coin);
  WIRE(int32_t, price_gem);
  WIRE(bool, selectable_tutorial);  // can be chosen while the first tutorial makes the avatar
};

// One colour of the costume palette.
TABLE(AvatarCostumeColor) {
  WIRE(uint64_t, id);
  WIRE(std::string, color_code);  // colour code of the colour palette entry
};

// The café effect of one costume.
TABLE(AvatarCostumeEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, avatar_costume_id);  // the AvatarCostume that has the effect
  WIRE(std::string, detail);          // effect text
  WIRE(int32_t, effect_type);         // SymbolDefine::CafeEffectable
  WIRE(float, effect_value);          // the effect's size
};

}  // namespace wire
