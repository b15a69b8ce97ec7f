/*
 * Draws tokens, codes and digits from OpenSSL's random generator, and hashes passwords with
 * scrypt. HashPassword puts the salt in front of the hash; CheckPassword splits them again and
 * repeats the hashing with that salt.
 */
#include "server/store/secrets.h"

#include <fmt/format.h>
#include <fmt/ranges.h>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <array>
#include <cstdint>
#include <span>
#include <stdexcept>

namespace server {
namespace {

// Counts characters: the salt is the text of NewToken, 16 bytes written as 32 digits.
constexpr size_t kSaltSize = 32;

template <size_t size>
std::array<unsigned char, size> RandomBytes() {
  std::array<unsigned char, size> bytes;
  if (RAND_bytes(bytes.data(), static_cast<int>(size)) != 1) throw std::runtime_error("no random numbers");
  return bytes;
}

std::string Hex(std::span<const unsigned char> bytes) {
  return fmt::format("{:02x}", fmt::join(bytes, ""));
}

std::string SlowHash(std::string_view password, std::string_view salt) {
  std::array<unsigned char, 32> hash;
  // scrypt needs 128 * 4096 * 8 bytes, which is 4 MB and within kMemory. The costs aren't stored
  // with the hash, so changing them makes existing hashes fail.
  constexpr uint64_t kCost = 4096, kBlock = 8, kLanes = 1, kMemory = 16 << 20;
  if (EVP_PBE_scrypt(password.data(), password.size(), reinterpret_cast<const unsigned char*>(salt.data()),
                     salt.size(), kCost, kBlock, kLanes, kMemory, hash.data(), hash.size()) != 1) {
    throw std::runtime_error("passwords can't be hashed");
  }
  return Hex(hash);
}

}  // namespace

std::string NewToken() {
  return Hex(RandomBytes<16>());
}

std::string NewCode(int length) {
  // Each letter gets 8 of the 256 byte values.
  constexpr std::string_view kLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";  // 32, for equal probabilities
  std::string code;
  while (code.size() < static_cast<size_t>(length)) code += kLetters[RandomBytes<1>()[0] % kLetters.size()];
  return code;
}

std::string NewDigits(int length) {
  std::string digits;
  while (digits.size() < static_cast<size_t>(length)) {
    const uint8_t byte = RandomBytes<1>()[0];
    // The bytes 0 to 249 give each digit 25 values; 250 to 255 would favour 0 to 5, so they are
    // drawn again.
    if (byte < 250) digits += static_cast<char>('0' + byte % 10);  // for equal probabilities
  }
  return digits;
}

std::string HashPassword(std::string_view password) {
  const std::string salt = NewToken();
  return salt + SlowHash(password, salt);
}

bool CheckPassword(std::string_view password, std::string_view hash) {
  if (hash.size() <= kSaltSize) return false;
  const std::string expected = SlowHash(password, hash.substr(0, kSaltSize));
  hash.remove_prefix(kSaltSize);
  // CRYPTO_memcmp takes the same time wherever the texts differ, but needs equal lengths, hence
  // the check before it.
  return hash.size() == expected.size() && CRYPTO_memcmp(hash.data(), expected.data(), hash.size()) == 0;
}

}  // namespace server
