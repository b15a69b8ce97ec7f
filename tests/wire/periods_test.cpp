/*
 * Checks which run of a period RunAt picks for a moment: the one still going on, or else the next
 * one.
 */
#include "wire/rules/periods.h"

#include <gtest/gtest.h>

namespace wire::rules {
namespace {

base::DateTime At(const char* text) {
  return *base::DateTime::Parse(text);
}

TEST(Periods, ComeEveryYearOrOnce) {
  // With year 1 on both sides the period returns each year; this one crosses the new year, and its
  // last second still belongs to it.
  const Period winter{At("0001-12-01 05:00:00"), At("0001-01-07 23:59:59")};
  const struct {
    const char* now;
    const char* start;
    bool runs;
  } cases[] = {{"2026-11-30 12:00:00", "2026-12-01 05:00:00", false},
               {"2026-12-24 12:00:00", "2026-12-01 05:00:00", true},
               {"2027-01-07 23:59:59", "2026-12-01 05:00:00", true},
               {"2027-01-08 00:00:00", "2027-12-01 05:00:00", false}};
  for (const auto& [now, start, runs] : cases) {
    const Period run = RunAt(winter, At(now));
    EXPECT_EQ(run.start, At(start)) << now;
    EXPECT_EQ(run.Holds(At(now)), runs) << now;
  }
  // Real years give a single run, which is returned even after its end.
  const Period once{At("2026-01-01 05:00:00"), At("2026-02-01 05:00:00")};
  EXPECT_EQ(RunAt(once, At("2027-01-08 00:00:00")).start, once.start);
}

}  // namespace
}  // namespace wire::rules
