#include "state/common/server_time.h"

#include "engine/object/clock.h"

namespace game {
namespace {

base::Span ahead;  // of this machine's clock

}  // namespace

base::DateTime DateTimeNow() {
  return engine::TheClock().WallClock() - ahead;
}

void SetServerTime(base::DateTime now) {
  ahead = engine::TheClock().WallClock() - now;
}

}  // namespace game
