#pragma once
// Whether each line of a script is one that the game can read.

#include "tools/check/cast.h"
#include "tools/check/script.h"

namespace tools {

// By their names in lower case, as the game asks for them.
using Scripts = std::map<std::string, Script>;

void CheckGrammar(const Script& script, const Scripts& scripts, const Cast& cast);

// The first name in "{game.player.name}" or "{game.player.cafe}": texts that may hold anything.
bool NamesPlayer(std::string_view text);
// Texts between "{" and "}".
std::vector<std::string> Values(std::string_view text);

}  // namespace tools
