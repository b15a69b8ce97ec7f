#pragma once
// Keeps the downloaded cue sheets as the server has them.

#include <optional>
#include <string>
#include <vector>

#include "game/net/downloads.h"

namespace game::SoundDownloads {

struct Sheet {
  std::string name;
  std::string hash;  // what the server says of it
  int64_t size = 0;  // bytes
};

// Fetches the server's list of sheets and finds what is missing or has changed. Nothing: the player has given
// up. Afterwards CueSoundManager knows in which sheet each voice and each piece of music lies.
OutcomeOf<std::optional<std::vector<Sheet>>> FindChanges(Extent extent);
// Downloads those. False: the player has given up; what has come stays.
Outcome Download(std::vector<Sheet> sheets, Downloads::Progress progress = {});
// Forgets everything that was downloaded.
void Clear();

}  // namespace game::SoundDownloads
