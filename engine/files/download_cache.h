#pragma once
// Downloaded files on the player's disk.

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

// Stores files under the names that the server gives them, such as
// "furniture/android/icon/at_furniture01_0002.dat", without host and port. Names are never used as paths. Any
// thread.
class DownloadCache {
 public:
  explicit DownloadCache(std::filesystem::path folder) : folder_(std::move(folder)) {}

  // True if there is a file of this name, or one of this name with this CRC.
  bool Has(std::string_view name) const { return KeptCrc(name).has_value(); }
  bool Has(std::string_view name, uint32_t crc) const { return KeptCrc(name) == crc; }
  // Returns the file's bytes, or nothing if their CRC differs, because the file is old or damaged.
  std::optional<std::string> Load(std::string_view name, uint32_t crc) const;
  // Replaces the file. Returns false and changes nothing if the bytes have another CRC or the disk is full.
  bool Store(std::string_view name, uint32_t crc, std::string bytes) const;
  void Clear() const;

 private:
  std::filesystem::path PathOf(std::string_view name) const;
  // The CRC that is stored at the end of the file.
  std::optional<uint32_t> KeptCrc(std::string_view name) const;

  std::filesystem::path folder_;
};

}  // namespace engine
