#include "state/common/server_time.h"

#include "engine/object/clock.h"

namespace state {
namespace {

base::Duration ahead;  // how far this machine's clock is ahead of the server's

}  // namespace

base::DateTime DateTimeNow() {
  return engine::TheClock().Utc() - ahead;
}

void SetServerTime(base::DateTime now) {
  ahead = engine::TheClock().Utc() - now;
}

}  // namespace state
