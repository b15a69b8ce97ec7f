#pragma once
// A small talking machine: syllables without a language, from a buzzing source and moving formants.

#include <string>
#include <vector>

#include "tools/sound/samples.h"

namespace tools {

// A syllable is consonant, vowel, then what it does: "ba", "mo+3" (three semitones higher than the voice),
// "na>-4" (slides four semitones down), "la:" (longer; "::" longer still), "'" before it: stressed. "-" alone
// is a short rest. `pitch` is the voice's, in hertz; `speed` 1.05 makes all a little quicker and higher, as a
// smaller person speaks. Throws std::runtime_error for a syllable that it can't say.
Samples Speak(double pitch, const std::vector<std::string>& syllables, double speed);

}  // namespace tools
