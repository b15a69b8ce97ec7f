/*
 * Checks that DateTime reads dates, writes them back unchanged and refuses impossible ones.
 */
#include "base/ticks.h"

#include <gtest/gtest.h>

namespace base {
namespace {

TEST(DateTime, ReadsWhatItWrites) {
  for (const char* text : {"0001-01-01 00:00:00", "2016-02-29 12:34:56", "9999-12-31 23:59:59"}) {
    ASSERT_TRUE(DateTime::Parse(text)) << text;
    EXPECT_EQ(DateTime::Parse(text)->Text(), text);
  }
  EXPECT_EQ(DateTime::Parse("0001-01-01 00:00:00")->ticks, 0);
  EXPECT_EQ(DateTime::Parse("1970/1/1")->ToUnix(), 0);
  // Half a second is 5'000'000 ticks.
  EXPECT_EQ(DateTime::Parse("2016-04-01T12:00:00.5")->ticks % Duration::kPerSecond, 5'000'000);
}

TEST(DateTime, RejectsInvalidDates) {
  for (const char* text :
       {"", "2016", "2016-02-30", "2016-01-01 24:00:00", "2016-01-01 12:00:00 ", "-1-1-1"}) {
    EXPECT_FALSE(DateTime::Parse(text)) << text;
  }
  // Cut to 8 or 16 bits, these would look valid: 257 - 256 = 1 and 67552 - 65536 = 2016. The check
  // has to see the full values.
  for (const Calendar& fields : {Calendar{2016, 257, 1}, Calendar{2016, 1, 257}, Calendar{67552, 1, 1}}) {
    EXPECT_FALSE(DateTime::From(fields)) << fields.year << "-" << fields.month << "-" << fields.day;
  }
}

}  // namespace
}  // namespace base
