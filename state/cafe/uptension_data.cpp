#include "state/cafe/uptension_data.h"

#include "state/common/server_time.h"

namespace state {

bool UptensionData::IsUptensionMode() const {
  return uptension_last_time > DateTimeNow();
}

}  // namespace state
