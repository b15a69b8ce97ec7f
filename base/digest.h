#pragma once
// Short texts and numbers that stand for longer bytes.

#include <cstdint>
#include <string>
#include <string_view>

namespace base {

// SHA-256 as 64 lower-case hexadecimal digits. Different bytes never share one, and nobody finds the way
// back.
std::string Digest(std::string_view bytes);

// HMAC-SHA-256, written the same way: only who has the key can make it.
std::string Signature(std::string_view key, std::string_view bytes);
// Whether two secrets are the same. How long it takes doesn't tell where they differ.
bool IsSame(std::string_view a, std::string_view b);

// CRC-32 as zip counts it: tells damaged bytes from whole ones.
uint32_t Crc(std::string_view bytes);

}  // namespace base
