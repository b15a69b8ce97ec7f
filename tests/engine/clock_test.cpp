#include "engine/object/clock.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>
#include <utility>

namespace engine {
namespace {

// For example when daylight saving time begins while the game is running.
TEST(ClockTest, OnlyTheWallClockJumps) {
  const Clock clock;
  const auto at = [&](const char* zone) {
    setenv("TZ", zone, 1);
    tzset();
    return std::pair(clock.WallClock(), clock.Utc());
  };
  const auto winter = at("CET-1"), summer = at("CEST-2");
  at("UTC");
  EXPECT_GT(summer.first - winter.first, base::Duration::WholeSeconds(3599));
  EXPECT_LT(summer.second - winter.second, base::Duration::WholeSeconds(60));
}

}  // namespace
}  // namespace engine
