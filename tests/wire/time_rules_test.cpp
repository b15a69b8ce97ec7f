/*
 * Checks rules that depend on the clock: the price of finishing a dish early, the return of
 * hearts, and the start of the game's day and week. Fixed times are passed in, so the results
 * don't depend on when the tests run.
 */
#include <gtest/gtest.h>

#include <string_view>

#include "wire/rules/cooking.h"
#include "wire/rules/game_day.h"
#include "wire/rules/hearts.h"

namespace wire::rules {
namespace {

using base::DateTime;
using base::Duration;

DateTime At(std::string_view text) {
  return *DateTime::Parse(text);
}

TEST(CookingRules, FinishingEarly) {
  const Duration half_hour = Duration::WholeSeconds(1800);
  // Items are rounded up: 75 minutes at 30 each need 2.5, so 3. Even with no time left it takes
  // one.
  EXPECT_EQ(ItemsToFinish(Duration::WholeSeconds(75 * 60), half_hour), 3);
  EXPECT_EQ(ItemsToFinish(half_hour, half_hour), 1);
  EXPECT_EQ(ItemsToFinish(Duration::WholeSeconds(0), half_hour), 1);
  // One gem for each minute begun: 200 seconds cost 4.
  EXPECT_EQ(GemsToFinish(Duration::WholeSeconds(200)), 4);
  EXPECT_EQ(GemsToFinish(Duration::WholeSeconds(180)), 3);
  EXPECT_EQ(GemsToFinish(Duration::WholeSeconds(59)), 1);
  EXPECT_EQ(GemsToFinish(Duration::WholeSeconds(-5)), 0);
}

TEST(HeartRules, ComeBackEveryQuarterOfAnHour) {
  const DateTime noon = At("2026-04-01 12:00:00");
  const auto later = [&](int seconds) { return noon + Duration::WholeSeconds(seconds); };
  EXPECT_EQ(HeartsNow(1, noon, later(899)), 1);
  EXPECT_EQ(HeartsNow(3, noon, later(1000)), 4);
  // That is time for 100 hearts, but they stop at 5. A number already above that is kept, and a
  // clock set back takes none away.
  EXPECT_EQ(HeartsNow(2, noon, later(90'000)), 5);
  EXPECT_EQ(HeartsNow(7, noon, later(90'000)), 7);
  EXPECT_EQ(HeartsNow(2, noon, later(-90'000)), 2);
}

TEST(GameDayRules, BeginsAtFive) {
  EXPECT_EQ(GameDay(At("2026-04-02 04:59:59")), At("2026-04-01 05:00:00"));
  EXPECT_EQ(GameDay(At("2026-04-02 05:00:00")), At("2026-04-02 05:00:00"));
  EXPECT_EQ(GameDay(At("2026-04-02 23:00:00")), GameDay(At("2026-04-03 04:00:00")));
  const DateTime sunday = At("2026-04-05 12:00:00");
  // 30 March 2026 is a Monday, so the week runs from Monday at five to the next Monday at five.
  EXPECT_FALSE(IsNewWeek(At("2026-03-30 05:00:00"), sunday));
  EXPECT_FALSE(IsNewWeek(sunday, At("2026-04-06 04:59:59")));
  EXPECT_TRUE(IsNewWeek(sunday, At("2026-04-06 05:00:00")));
}

}  // namespace
}  // namespace wire::rules
