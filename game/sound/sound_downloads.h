#pragma once
// Keeps the downloaded cue sheets up to date.

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/net/downloads.h"

namespace game::SoundDownloads {

struct Sheet {
  std::string name;
  std::string hash;  // the server's text about it
  int64_t size = 0;  // bytes
};

// Fetches the server's list of sheets and returns those that are missing or have changed; nullopt if the
// player has given up. Also tells CueSounds the sheets of the voices and of the music.
OutcomeOf<std::optional<std::vector<Sheet>>> FindChanges(Extent extent);
// Downloads these sheets. False if the player has given up; finished downloads are kept.
Outcome Download(std::vector<Sheet> sheets, Downloads::Progress progress = {});
// Deletes everything that was downloaded.
void Clear();

}  // namespace game::SoundDownloads
