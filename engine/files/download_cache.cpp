/*
 * Keeps each download in a file whose name is a digest of the server's name, as its bytes followed
 * by their four-byte CRC. Store and Load compute the CRC of the bytes anew, while KeptCrc only
 * reads those last four bytes, so Has is quick but doesn't notice damage before them.
 */
#include "engine/files/download_cache.h"

#include <fstream>

#include "base/digest.h"
#include "base/files.h"

namespace engine {

std::filesystem::path DownloadCache::PathOf(std::string_view name) const {
  return folder_ / base::Digest(name);
}

std::optional<uint32_t> DownloadCache::KeptCrc(std::string_view name) const {
  std::ifstream file(PathOf(name), std::ios::binary);
  uint32_t crc = 0;
  // The seek fails in a file shorter than four bytes, so it counts as absent.
  if (!file.seekg(-static_cast<int>(sizeof crc), std::ios::end)) return std::nullopt;
  if (!file.read(reinterpret_cast<char*>(&crc), sizeof crc)) return std::nullopt;
  return crc;
}

std::optional<std::string> DownloadCache::Load(std::string_view name, uint32_t crc) const {
  std::optional<std::string> bytes = base::ReadFile(PathOf(name));
  if (!bytes || bytes->size() < sizeof crc) return std::nullopt;
  bytes->resize(bytes->size() - sizeof crc);
  if (base::Crc(*bytes) != crc) return std::nullopt;
  return bytes;
}

bool DownloadCache::Store(std::string_view name, uint32_t crc, std::string bytes) const {
  if (base::Crc(bytes) != crc) return false;
  bytes.append(reinterpret_cast<const char*>(&crc), sizeof crc);
  return base::WriteFile(PathOf(name), bytes);
}

void DownloadCache::Clear() const {
  std::error_code error;
  std::filesystem::remove_all(folder_, error);
}

}  // namespace engine
