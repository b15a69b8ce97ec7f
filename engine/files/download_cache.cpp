#include "engine/files/download_cache.h"

#include <fmt/format.h>
#include <openssl/sha.h>
#include <zlib.h>

#include <fstream>

#include "base/files.h"

namespace engine {

uint32_t Crc(std::string_view bytes) {
  return static_cast<uint32_t>(crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()));
}

std::filesystem::path DownloadCache::PathOf(std::string_view name) const {
  unsigned char digest[SHA256_DIGEST_LENGTH];
  SHA256(reinterpret_cast<const unsigned char*>(name.data()), name.size(), digest);
  std::string text;
  for (const unsigned char byte : digest) text += fmt::format("{:02x}", byte);
  return folder_ / text;
}

std::optional<uint32_t> DownloadCache::KeptCrc(std::string_view name) const {
  std::ifstream file(PathOf(name), std::ios::binary);
  uint32_t crc = 0;
  if (!file.seekg(-static_cast<int>(sizeof crc), std::ios::end)) return std::nullopt;
  if (!file.read(reinterpret_cast<char*>(&crc), sizeof crc)) return std::nullopt;
  return crc;
}

std::optional<std::string> DownloadCache::Load(std::string_view name, uint32_t crc) const {
  std::optional<std::string> bytes = base::ReadFile(PathOf(name));
  if (!bytes || bytes->size() < sizeof crc) return std::nullopt;
  bytes->resize(bytes->size() - sizeof crc);
  if (Crc(*bytes) != crc) return std::nullopt;
  return bytes;
}

bool DownloadCache::Store(std::string_view name, uint32_t crc, std::string bytes) const {
  if (Crc(bytes) != crc) return false;
  bytes.append(reinterpret_cast<const char*>(&crc), sizeof crc);
  return base::WriteFile(PathOf(name), bytes);
}

void DownloadCache::Clear() const {
  std::error_code error;
  std::filesystem::remove_all(folder_, error);
}

}  // namespace engine
