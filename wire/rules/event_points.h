#pragma once
// Event points.

#include <algorithm>
#include <cstdint>

#include "wire/values.h"

namespace wire::rules {

// The bonus on earned points, given the percentages of the café's furniture, the avatar's clothes and an
// active item.
constexpr int32_t ExtraEventPoints(int32_t points, int32_t furniture, int32_t clothes, int32_t item) {
  furniture = std::min(furniture, values::FurnitureEffect::MaxEffectValue);
  return furniture * points / 100 + clothes * points / 100 + item * points / 100;
}

}  // namespace wire::rules
