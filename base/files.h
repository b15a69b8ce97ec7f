#pragma once
// Reads and writes whole files.

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace base {

enum class Readers { Everybody, OwnerOnly };

// False also if the folder is closed to this user, where std::filesystem::exists throws.
bool Exists(const std::filesystem::path& path);

// Returns the file's bytes, or nothing if it can't be read.
std::optional<std::string> ReadFile(const std::filesystem::path& path);

// Replaces the file atomically: writes a temporary file beside it, flushes it to the disk and renames it.
// Readers, and the next start after a power cut, see either the old bytes or the new ones. Creates missing
// folders. Returns false on failure and leaves the old file as it was.
bool WriteFile(const std::filesystem::path& path, std::string_view bytes,
               Readers readers = Readers::Everybody);

// Renames a file that is damaged or can't be read, so that nothing overwrites it: to FILE.damaged, or to
// FILE.damaged2 and so on. Returns the new path; empty if the folder doesn't allow it.
std::filesystem::path PutAside(const std::filesystem::path& path);

}  // namespace base
