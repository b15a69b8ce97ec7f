#pragma once
// The clock that all rules of the game use.

#include "base/ticks.h"

namespace state {

// The server's date and time, estimated from the last reply that contained it.
base::DateTime DateTimeNow();
// Sets the time from a reply.
void SetServerTime(base::DateTime now);

}  // namespace state
