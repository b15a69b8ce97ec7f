/*
 * Checks the name digests, the key derivation and the encryption of base::cipher, in memory and
 * through a file.
 */
#include "base/cipher.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "tests/folders.h"

namespace base::cipher {
namespace {

TEST(Cipher, NamesAreDigestsOfUtf16) {
  EXPECT_EQ(ToHashKey("abc"), "ce1473cf80c6b3fda8e3dfc006adc315");
  EXPECT_EQ(ToHashKey(""), "d41d8cd98f00b204e9800998ecf8427e");
  // In UTF-16 with the low byte first, é is e9 00 and 😀 the pair 3d d8 00 de. The length is given
  // because the text contains zero bytes.
  EXPECT_EQ(ToHashKey("é😀"), ToHashKeyOfBytes(std::string_view("\xe9\x00\x3d\xd8\x00\xde", 6)));
}

TEST(Cipher, KeysRepeatTheirText) {
  EXPECT_EQ(GenerateKey("X", 4), "XYZ[");
  // A letter is raised by its position: a+0, b+1, a+2, b+3, a+4.
  EXPECT_EQ(GenerateKey("ab", 5), "accee");
}

TEST(Cipher, GivesBackWhatWentIn) {
  for (const size_t size : {0, 1, 7, 8, 9, 100'000}) {
    const std::string plain(size, 'x');
    const std::string bytes = Encrypt("key", plain);
    // Padding adds 1 to 8 bytes: 7 becomes 8, but 8 becomes 16.
    EXPECT_EQ(bytes.size(), size / 8 * 8 + 8);
    EXPECT_EQ(Decrypt("key", bytes), plain);
    EXPECT_NE(Decrypt("other", bytes), plain);
    EXPECT_EQ(Decrypt("key", bytes.substr(1)), std::nullopt);
  }
  EXPECT_EQ(Decrypt("key", ""), std::nullopt);
  const std::filesystem::path path = std::filesystem::path(tests::BuildFolder()) / "enciphered";
  ASSERT_TRUE(WriteToFile("plain", "key", path));
  EXPECT_EQ(ReadFromFile("key", path), "plain");
  std::filesystem::remove(path);
  EXPECT_EQ(ReadFromFile("key", path), std::nullopt);
}

}  // namespace
}  // namespace base::cipher
