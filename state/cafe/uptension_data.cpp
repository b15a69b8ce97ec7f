/*
 * Nothing is stored as on or off; the end time alone decides.
 */
#include "state/cafe/uptension_data.h"

#include "state/common/server_time.h"

namespace state {

bool UptensionData::IsOn() const {
  return end_time > DateTimeNow();
}

}  // namespace state
