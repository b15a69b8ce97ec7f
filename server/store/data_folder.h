#pragma once
// Where the cafés of the players on this machine are kept: readable for their owner alone, and used by one
// server at a time. Whatever is wrong there is thrown as a text for who runs the server: which file, and what
// to do.

#include <filesystem>

namespace server {

// brammelden/server below $XDG_DATA_HOME.
std::filesystem::path UsualDataFolder();

// Makes the folder if it is missing. Throws if nothing can be written there.
void OpenDataFolder(const std::filesystem::path& folder);

// Takes a lock that ends with the program. False if another program's lock is in its way; throws if the file
// can't be written.
bool Lock(const std::filesystem::path& file);

// The database with all cafés. Looks whether it can be read, if it is there, and keeps a copy beside it once
// a day. Throws if it can't: whoever runs the server chooses between that copy and a new beginning.
std::filesystem::path CafesIn(const std::filesystem::path& folder);

}  // namespace server
