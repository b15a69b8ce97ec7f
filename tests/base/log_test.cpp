/*
 * Checks that control characters in a logged text become spaces, one for one, while é and 🍰 pass
 * unchanged.
 */
#include "base/log.h"

#include <gtest/gtest.h>

namespace base {
namespace {

TEST(Log, TextsFromOutsideStayOnTheirLineAndCommandNothing) {
  testing::internal::CaptureStderr();
  LogWarning("{}", "/caf\u00e9\nerror: \x1b[2J\u009b2J\u0085\x7f \U0001F370");
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "warning: /café error:  [2J 2J   🍰\n");
}

}  // namespace
}  // namespace base
