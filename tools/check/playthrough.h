#pragma once
// Plays stories on every way that choices and conditions allow, so that a mistake is found even when it shows
// only after one answer.

#include "tools/check/grammar.h"

namespace tools {

// The scripts must have passed CheckGrammar.
void PlayStories(const Scripts& scripts, const Cast& cast);

}  // namespace tools
