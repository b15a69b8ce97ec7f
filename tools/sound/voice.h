#pragma once
// A small speech synthesiser for syllables of no language, with a buzzing source and moving formants.

#include <string>
#include <vector>

#include "tools/sound/samples.h"

namespace tools {

// A syllable is a consonant, a vowel and modifiers: "ba", "mo+3" (three semitones above the voice), "na>-4"
// (slides four semitones down), "la:" (longer; "::" longer still), "'" before it: stressed. "-" alone is a
// short rest. `pitch` is that of the voice, in hertz; `speed` 1.05 makes everything slightly faster and
// higher, like a smaller person. Throws std::runtime_error for an invalid syllable.
Samples Speak(double pitch, const std::vector<std::string>& syllables, double speed);

}  // namespace tools
