#include "game/cafe/up_tension_data.h"

#include "game/frame/server_time.h"

namespace game {

bool UpTensionData::IsUpTensionMode() const {
  return UpTensionLastTime > DateTimeNow();
}

}  // namespace game
