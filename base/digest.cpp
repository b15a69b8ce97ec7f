/*
 * Wraps the hashes of OpenSSL and the checksum of zlib, with Hex giving digests and signatures the
 * same printable form.
 */
#include "base/digest.h"

#include <fmt/ranges.h>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <zlib.h>

#include <array>

namespace base {
namespace {

std::string Hex(const std::array<unsigned char, 32>& bytes) {
  // Two digits for each byte, with a leading zero: 10 becomes 0a.
  return fmt::format("{:02x}", fmt::join(bytes, ""));
}

}  // namespace

std::string Digest(std::string_view bytes) {
  std::array<unsigned char, 32> digest;
  EVP_Digest(bytes.data(), bytes.size(), digest.data(), nullptr, EVP_sha256(), nullptr);
  return Hex(digest);
}

std::string Signature(std::string_view key, std::string_view bytes) {
  std::array<unsigned char, 32> signature;
  HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()),
       reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), signature.data(), nullptr);
  return Hex(signature);
}

bool IsSameSecret(std::string_view a, std::string_view b) {
  // The sizes must match first, because CRYPTO_memcmp reads a.size() bytes from both. Its duration
  // doesn't depend on where they differ, as that of == may.
  return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

uint32_t Crc(std::string_view bytes) {
  return static_cast<uint32_t>(crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()));
}

}  // namespace base
