/*
 * On until the end time, and off from that very moment.
 */
#include "state/cafe/uptension.h"

#include "state/common/server_time.h"

namespace state {

bool Uptension::IsOn() const {
  return end_time > DateTimeNow();
}

}  // namespace state
