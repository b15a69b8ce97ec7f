/*
 * Checks that ReadNumber takes whole numbers within the type's range and refuses other text.
 */
#include "base/text.h"

#include <gtest/gtest.h>

#include <cstdint>

namespace base {
namespace {

TEST(Numbers, RejectTextWithOtherLetters) {
  // Written as a difference because 2147483648 doesn't fit an int.
  EXPECT_EQ(ReadNumber<int32_t>("-2147483648"), -2147483647 - 1);
  EXPECT_EQ(ReadNumber<uint64_t>("18446744073709551615"), 18'446'744'073'709'551'615u);
  EXPECT_EQ(ReadNumber<int32_t>("007"), 7);
  for (const char* text : {"", " 1", "1 ", "+1", "1x", "1.0", "0x1", "-", "2147483648", "-2147483649"}) {
    EXPECT_FALSE(ReadNumber<int32_t>(text)) << text;
  }
  // An unsigned type refuses even -0.
  for (const char* text : {"-1", "-0", "18446744073709551616"})
    EXPECT_FALSE(ReadNumber<uint64_t>(text)) << text;
}

}  // namespace
}  // namespace base
