#pragma once
// The folders of the player's files on this machine.

#include <filesystem>
#include <string>

namespace engine {

// "brammelden" in XDG_CACHE_HOME, for files that can be downloaded again.
std::filesystem::path CacheFolder();
// In XDG_DATA_HOME, for files that the player would miss.
std::filesystem::path DataFolder();
// In XDG_CONFIG_HOME, for settings.
std::filesystem::path ConfigFolder();
// The player's pictures folder; empty if the desktop doesn't define one.
std::filesystem::path PicturesFolder();

// A path for the player to read, with "~" for the home folder.
std::string ShortPath(const std::filesystem::path& path);

}  // namespace engine
