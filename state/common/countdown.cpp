/*
 * Splits the seconds by division and remainder: 3750 gives 1, 2 and 30, thus "01:02:30".
 */
#include "state/common/countdown.h"

#include <fmt/format.h>

#include <algorithm>

namespace state {

std::string Countdown(int64_t seconds) {
  seconds = std::max<int64_t>(seconds, 0);
  return fmt::format("{:02}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

}  // namespace state
