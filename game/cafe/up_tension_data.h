#pragma once
// Up-tension: for a while everybody in the café is in high spirits.

#include <functional>

#include "base/ticks.h"

namespace game {

class UpTensionData {
 public:
  base::DateTime UpTensionLastTime;  // by the server's clock
  bool IsUpTensionMode() const;

  // Shows that it begins; `didEnd` runs a second later.
  static void SetUpTensionModeEffect(std::function<void()> didEnd);
  // The player has seen that for the present one.
  bool IsUpTensionActEnd = false;
};

}  // namespace game
