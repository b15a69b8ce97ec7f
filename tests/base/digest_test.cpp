/*
 * Checks Digest against the SHA-256 of a known text and Crc against the usual CRC-32 check value.
 */
#include "base/digest.h"

#include <gtest/gtest.h>

namespace base {
namespace {

TEST(Digest, MatchesKnownDigests) {
  EXPECT_EQ(Digest("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
  EXPECT_EQ(Crc("123456789"), 0xCBF43926);
}

}  // namespace
}  // namespace base
