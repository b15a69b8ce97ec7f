#pragma once
// Where the programs find the output of `brammelden-content build`.

#include <filesystem>
#include <string>

namespace base {

// The `content` folder beside the program's own (build/bin/../content). share/ comes with the game; served/
// is what the game's server hands out.
std::filesystem::path ContentFolder();

// The key of the master files: 64 upper-case hexadecimal digits in master.key, generated at random on first
// use. Only the file's owner can read it, and the server never hands it out. Throws if the file can't be
// read.
const std::string& MasterDataKey();
std::filesystem::path MasterDataKeyFile();
// False if MasterDataKey would throw; the log says why. It may be true later: the player can open the file.
bool HasMasterDataKey();

}  // namespace base
