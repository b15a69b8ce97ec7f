#pragma once
// Where the programs find what `brammelden-content build` has made.

#include <filesystem>
#include <string>

namespace base {

// The folder beside the program's own (build/bin/../content). In it share/ comes with the game, and served/
// is what the game's server hands out.
std::filesystem::path ContentFolder();

// The key of the master files: 64 upper-case hexadecimal digits in master.key there, made at random the first
// time that somebody asks. Only the file's owner can read it, and the server never hands it out.
const std::string& MasterDataKey();

}  // namespace base
