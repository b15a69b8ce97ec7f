#pragma once
// The commands of brammelden-content; main.cpp selects one by its first argument.

#include <span>

namespace tools {

// The arguments after the command. The result is the program's exit status.
using Arguments = std::span<const char* const>;

// build --out DIR [--from CONTENT]: builds everything that the game ships and downloads.
int Build(Arguments arguments);
// check [CONTENT]: reports all mistakes in the content; silent if there are none.
int Check(Arguments arguments);
// sound CUE FILE.ogg [CONTENT]: makes one sound.
int Sound(Arguments arguments);
// sheets BUILT FOLDER: writes contact sheets of all built pictures, one PNG for each group.
int Sheets(Arguments arguments);
// schema: prints every record that game and server exchange, with its fields, and the result codes.
int Schema(Arguments arguments);

}  // namespace tools
