#pragma once
// Up-tension: for a while everybody in the café is in high spirits.

#include "base/ticks.h"

namespace state {

class UptensionData {
 public:
  base::DateTime uptension_last_time;  // by the server's clock
  bool IsUptensionMode() const;

  // The player has seen that the present one began.
  bool is_uptension_act_end = false;
};

}  // namespace state
