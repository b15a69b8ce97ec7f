#pragma once
// Plays stories on all paths through their choices and conditions, to find mistakes that appear only after
// certain answers.

#include "tools/check/grammar.h"

namespace tools {

// The scripts must have passed CheckGrammar.
void PlayStories(const Scripts& scripts, const Cast& cast);

}  // namespace tools
