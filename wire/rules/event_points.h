#pragma once
// What a festival counts.

#include <algorithm>
#include <cstdint>

#include "wire/values.h"

namespace wire::rules {

// What comes on top of points that are earned: so many percent for the café's furniture, the owner's clothes
// and an item that raises them.
constexpr int32_t ExtraEventPoints(int32_t points, int32_t furniture, int32_t clothes, int32_t item) {
  furniture = std::min(furniture, ValueDefine::FurnitureEffect::MaxEffectValue);
  return furniture * points / 100 + clothes * points / 100 + item * points / 100;
}

}  // namespace wire::rules
