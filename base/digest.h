#pragma once
// Digests, signatures and checksums.

#include <cstdint>
#include <string>
#include <string_view>

namespace base {

// SHA-256, as 64 lower-case hexadecimal digits.
std::string Digest(std::string_view bytes);

// HMAC-SHA-256, in the same form.
std::string Signature(std::string_view key, std::string_view bytes);
// Compares two secrets in constant time.
bool IsSameSecret(std::string_view a, std::string_view b);

// CRC-32 as used by zip, to detect damaged bytes.
uint32_t Crc(std::string_view bytes);

}  // namespace base
