#pragma once
// How files of the game are named and enciphered so that they don't tell at a glance what they hold.

#include <cstddef>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// Bytes are std::strings; texts are UTF-8 and enter by their UTF-16 units. Any thread.
namespace base::QVEncryptHelper {

// The MD5 digest as 32 lower-case hexadecimal digits.
std::string ToHashKeyOfBytes(std::string_view bytes);
std::string ToHashKey(std::string_view text);

// `length` bytes made from the key text, which may not be empty.
std::string GenerateKey(std::string_view key, size_t length);

std::string EncryptData(std::string_view key, std::string_view plain);
// Nothing if the bytes are damaged or were enciphered under another key. With bad luck another key gives
// rubbish instead: whoever reads the plain bytes must bear it.
std::optional<std::string> DecryptData(std::string_view key, std::string_view bytes);

// The same with files. Reading gives nothing for a missing file, too.
bool WriteToFile(std::string_view plain, std::string_view key, const std::filesystem::path& path);
std::optional<std::string> ReadFromFile(std::string_view key, const std::filesystem::path& path);

}  // namespace base::QVEncryptHelper
