#pragma once
// What brammelden-content can do; main.cpp picks one by the first word.

#include <span>
#include <string_view>

namespace tools {

// The words after the command's own. The result is the program's exit status.
using Arguments = std::span<const char* const>;

// build --out DIR [--from CONTENT]: everything that the game ships and downloads.
int Build(Arguments arguments);
// check [CONTENT]: names every mistake in the content; silent when all is well.
int Check(Arguments arguments);
// sound CUE FILE.ogg [CONTENT]: makes one sound, to listen to it.
int Sound(Arguments arguments);
// sheets BUILT FOLDER: contact sheets of all built pictures, one PNG for each group.
int Sheets(Arguments arguments);
// schema: every record that game and server exchange, with its fields, and the result codes.
int Schema(Arguments arguments);

}  // namespace tools
