#pragma once
// Up-tension: for a while everybody in the café is in high spirits.

#include "base/ticks.h"

namespace game {

class UpTensionData {
 public:
  base::DateTime UpTensionLastTime;  // by the server's clock
  bool IsUpTensionMode() const;

  // The player has seen that the present one began.
  bool IsUpTensionActEnd = false;
};

}  // namespace game
