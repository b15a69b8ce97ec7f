#pragma once
// Downloaded files on the player's disk.

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Keeps files under names as the server gives them, such as "furniture/android/icon/at_furniture01_0002.dat";
// host and port don't belong to a name. No name ever becomes a path. Any thread.
class DownloadCache {
 public:
  explicit DownloadCache(std::filesystem::path folder) : folder_(std::move(folder)) {}

  // Whether there is a file of that name; whether it is the one with this CRC.
  bool Has(std::string_view name) const { return KeptCrc(name).has_value(); }
  bool Has(std::string_view name, uint32_t crc) const { return KeptCrc(name) == crc; }
  // Its bytes; nothing when their CRC is another one, because the file is old or damaged.
  std::optional<std::string> Load(std::string_view name, uint32_t crc) const;
  // Replaces the file. False, and nothing has changed, when the CRC of the bytes is another one or the disk
  // is full.
  bool Store(std::string_view name, uint32_t crc, std::string bytes) const;
  void Clear() const;

 private:
  std::filesystem::path PathOf(std::string_view name) const;
  // What stands at the end of the file.
  std::optional<uint32_t> KeptCrc(std::string_view name) const;

  std::filesystem::path folder_;
};

}  // namespace engine
