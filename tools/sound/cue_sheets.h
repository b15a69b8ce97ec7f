#pragma once
// The sounds of content/sound, and the sheets in which the game looks for them.

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/files/pack.h"
#include "tools/build/mistakes.h"
#include "tools/sound/samples.h"

namespace tools {

// A sound and everything that determines its contents.
struct Cue {
  std::string recipe;
  std::vector<std::string> sources;  // relative to content/
  std::function<engine::PackedSound()> make;
};

// By sheet and cue name.
using CueSheets = std::map<std::string, std::map<std::string, Cue>>;

// A person with a voice, whose sheet has a cue for every situation.
struct Speaker {
  std::string key;    // "mina"
  int group;          // number of the person and card
  std::string voice;  // "high"
  double speed;

  std::string Sheet() const;  // "VO_Mina16bit_CueSheet"
};

std::vector<Speaker> ReadSpeakers(const std::filesystem::path& content, Mistakes& mistakes);

CueSheets ReadCueSheets(const std::filesystem::path& content, const std::vector<Speaker>& speakers,
                        Mistakes& mistakes);

}  // namespace tools
