#pragma once
// What it costs to finish a cooking at once.

#include <cstdint>

#include "base/ticks.h"

namespace wire::rules {

// Items that are spent when each takes `item_time` off a cooking with `rest` to go; at least one.
int32_t ItemsToFinish(base::Span rest, base::Span item_time);
// Jewels for the same: one for each minute begun.
int32_t GemsToFinish(base::Span rest);

}  // namespace wire::rules
