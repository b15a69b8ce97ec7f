#pragma once
// The cost of finishing a cooking at once.

#include <cstdint>

#include "base/ticks.h"

namespace wire::rules {

// The number of items needed if each takes `item_time` off the remaining time `rest`; at least one.
int32_t ItemsToFinish(base::Duration rest, base::Duration item_time);
// The number of gems needed: one for each started minute.
int32_t GemsToFinish(base::Duration rest);

}  // namespace wire::rules
