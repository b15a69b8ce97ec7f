/*
 * Checks that a written receipt reads back and that a changed or incomplete one is refused.
 */
#include "base/receipt.h"

#include <gtest/gtest.h>

#include <string>

namespace base {
namespace {

TEST(Receipt, ReadsOnlyWhatTheStoreWrote) {
  const std::string text = WriteReceipt({"cafe.pack.3", "00c0ffee"});
  const auto receipt = ReadReceipt(text);
  ASSERT_TRUE(receipt);
  EXPECT_EQ(receipt->product, "cafe.pack.3");
  EXPECT_EQ(receipt->transaction, "00c0ffee");
  for (size_t i = 0; i < text.size(); ++i) {
    std::string changed = text;
    // A 1 becomes 2 and any other letter 1, so the text really differs at each position.
    changed[i] = changed[i] == '1' ? '2' : '1';
    EXPECT_FALSE(ReadReceipt(changed)) << changed;
  }
  for (const char* other : {"", " ", "  ", "cafe.pack.3 00c0ffee", "cafe.pack.3 00c0ffee "}) {
    EXPECT_FALSE(ReadReceipt(other)) << other;
  }
}

}  // namespace
}  // namespace base
