/*
 * Compares the end with the clock at each call, so no timer has to switch the mode off.
 */
#include "state/cafe/up_tension_data.h"

#include "state/common/server_time.h"

namespace game {

bool UpTensionData::IsUpTensionMode() const {
  return UpTensionLastTime > DateTimeNow();
}

}  // namespace game
