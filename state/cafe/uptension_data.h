#pragma once
// Up-tension: for a while everybody in the café is in high spirits.

#include "base/ticks.h"

namespace state {

class UptensionData {
 public:
  base::DateTime end_time;  // by the server's clock
  bool IsOn() const;
};

}  // namespace state
