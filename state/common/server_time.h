#pragma once
// The clock by which every rule of the game counts.

#include "base/ticks.h"

namespace state {

// The server's date and time, as far as this side knows it.
base::DateTime DateTimeNow();
// What a reply says that it is now.
void SetServerTime(base::DateTime now);

}  // namespace state
