#pragma once
// How files of the game are named and encrypted, so that their contents aren't obvious.

#include <cstddef>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// Bytes are std::strings. Texts are UTF-8 and are hashed by their UTF-16 units. Thread-safe.
namespace base::cipher {

// The MD5 digest, as 32 lower-case hexadecimal digits.
std::string ToHashKeyOfBytes(std::string_view bytes);
std::string ToHashKey(std::string_view text);

// Derives `length` bytes from the key text, which must not be empty.
std::string GenerateKey(std::string_view key, size_t length);

std::string Encrypt(std::string_view key, std::string_view plain);
// Returns nothing if the bytes are damaged or were encrypted with another key. In rare cases a wrong key
// returns garbage instead, so callers must be able to handle that.
std::optional<std::string> Decrypt(std::string_view key, std::string_view bytes);

// The same for files. Reading also returns nothing if the file is missing.
bool WriteToFile(std::string_view plain, std::string_view key, const std::filesystem::path& path);
std::optional<std::string> ReadFromFile(std::string_view key, const std::filesystem::path& path);

}  // namespace base::cipher
