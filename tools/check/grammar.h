#pragma once
// Checks that the game can parse each line of a script.

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "tools/check/cast.h"
#include "tools/check/script.h"

namespace tools {

// By name in lower case, as the game looks them up.
using Scripts = std::map<std::string, Script>;

void CheckGrammar(const Script& script, const Scripts& scripts, const Cast& cast);

// True if the text contains the player's or the café's name. Players may choose any text for these.
bool NamesPlayer(std::string_view text);
// The texts between "{" and "}".
std::vector<std::string> Values(std::string_view text);

}  // namespace tools
