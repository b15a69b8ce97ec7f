#pragma once
// Where the programs find what `brammelden-content build` has made.

#include <filesystem>

namespace base {

// The folder beside the program's own (build/bin/../content). In it share/ comes with the game, and served/
// is what the game's server hands out.
std::filesystem::path ContentFolder();

}  // namespace base
