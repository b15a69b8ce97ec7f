/*
 * Checks that a DownloadCache stores and returns a file only if its content matches the expected
 * CRC, and notices a damaged file.
 */
#include "engine/files/download_cache.h"

#include <gmock/gmock.h>

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>

#include "base/digest.h"
#include "base/files.h"
#include "tests/folders.h"

namespace engine {
namespace {

TEST(DownloadCache, ReturnsOnlyTheExpectedVersion) {
  const std::filesystem::path folder = tests::BuildFolder() + "/download_cache_test";
  const DownloadCache cache(folder);
  // An earlier run may have left files here.
  cache.Clear();
  // The name leads out of the folder; the cache must still keep the file inside it.
  const std::string name = "../../../../tmp/puzzle/android/a.dat";
  const uint32_t crc = base::Crc("first version"), next = base::Crc("second version");

  EXPECT_FALSE(cache.Has(name));
  // Content that doesn't match its CRC is refused, and nothing is left under the name.
  EXPECT_FALSE(cache.Store(name, crc, "torn vers"));
  EXPECT_FALSE(cache.Has(name));
  EXPECT_TRUE(cache.Store(name, crc, "first version"));
  EXPECT_EQ(cache.Load(name, crc), "first version");
  EXPECT_EQ(cache.Load(name, next), std::nullopt);  // the server has a new one
  EXPECT_TRUE(cache.Has(name) && cache.Has(name, crc) && !cache.Has(name, next));
  // Replaces the first version under the same name, so one file remains.
  EXPECT_TRUE(cache.Store(name, next, "second version"));
  EXPECT_EQ(cache.Load(name, next), "second version");

  const auto file = *std::filesystem::directory_iterator(folder);  // the only one, in the folder itself
  ASSERT_TRUE(base::WriteFile(file, "second vershun...."));
  EXPECT_EQ(cache.Load(name, next), std::nullopt);
  cache.Clear();
  EXPECT_FALSE(cache.Has(name));
}

}  // namespace
}  // namespace engine
