#pragma once
// The folder with the cafés of the players on this machine. Only its owner can read it, and only one server
// can use it at a time. All functions throw errors with a text for the person who runs the server: which file
// is wrong, and what to do.

#include <filesystem>

namespace server {

// brammelden/server in $XDG_DATA_HOME.
std::filesystem::path UsualDataFolder();

// Creates the folder if it is missing. Throws if it isn't writable.
void OpenDataFolder(const std::filesystem::path& folder);

// Takes a lock that is released when the program ends. Returns false if another program holds it; throws if
// the file can't be written.
bool Lock(const std::filesystem::path& file);

// The path of the database with all cafés. If it exists, checks that it is whole, and makes a backup copy
// beside it once a day. Throws if it is damaged, so that the person who runs the server can choose between
// the copy and a new start.
std::filesystem::path CafesIn(const std::filesystem::path& folder);

}  // namespace server
