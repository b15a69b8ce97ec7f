#pragma once
// Where the player's files live on this machine.

#include <filesystem>

namespace engine {

// "brammelden" below XDG_CACHE_HOME: what can be downloaded again.
std::filesystem::path CacheFolder();
// Below XDG_DATA_HOME: what the player would miss.
std::filesystem::path DataFolder();
// Below XDG_CONFIG_HOME: settings.
std::filesystem::path ConfigFolder();
// Where the player keeps pictures; empty if the desktop doesn't say.
std::filesystem::path PicturesFolder();

}  // namespace engine
