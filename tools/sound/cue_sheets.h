#pragma once
// Which sounds there are, and in which sheet the game looks for them (content/sound).

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/files/pack.h"
#include "tools/build/mistakes.h"
#include "tools/sound/samples.h"

namespace tools {

// A sound that can be made, and all that decides about it.
struct Cue {
  std::string recipe;
  std::vector<std::string> sources;  // below content/
  std::function<engine::PackedSound()> make;
};

// By the names of sheet and cue.
using CueSheets = std::map<std::string, std::map<std::string, Cue>>;

// A member of the cast, whose sheet holds a cue for every situation.
struct Speaker {
  std::string key;    // "mina"
  int group;          // the number of person and card
  std::string voice;  // "high"
  double speed;

  std::string Sheet() const;  // "VO_Mina16bit_CueSheet"
};

std::vector<Speaker> ReadSpeakers(const std::filesystem::path& content, Mistakes& mistakes);

CueSheets ReadCueSheets(const std::filesystem::path& content, const std::vector<Speaker>& speakers,
                        Mistakes& mistakes);

}  // namespace tools
