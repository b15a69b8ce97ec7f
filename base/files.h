#pragma once
// Whole files, read and written at once.

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace base {

enum class Readers { Everybody, OwnerOnly };

// The file's bytes, or nothing if it can't be read.
std::optional<std::string> ReadFile(const std::filesystem::path& path);

// Replaces the file whole: writes a neighbour, flushes it to the disk and renames it, so that a reader, or
// a start after a power cut, sees the old bytes or the new ones. Makes missing folders. False on failure,
// and then the old file stands.
bool WriteFile(const std::filesystem::path& path, std::string_view bytes,
               Readers readers = Readers::Everybody);

}  // namespace base
