#pragma once
// Fetches art and sound from the asset server.

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// How much art and sound to download: the first tutorial needs only a small part.
enum class Extent { FirstSteps, WholeGame };

// Downloads files one after the other, without frames in between. Asks the player to try again after a
// failure.
class Downloads : public Component {
 public:
  struct File {
    std::string path;  // below the asset address, or a whole address with its query
    // Called with the bytes, on a worker thread. Returns false if they are invalid or can't be saved: the
    // file is then fetched again, up to three times before the player is asked.
    std::function<bool(std::string bytes)> keep;
  };
  // Called with the number of finished files and the part of the next one, 0 to 1; at most once a frame.
  using Progress = std::function<void(size_t done, float part)>;

  // True after the last file, false if the player has given up. The game is then already returning to the
  // title, and calls that are still waiting return false, too.
  Outcome Fetch(std::vector<File> files, Progress progress = {});

 private:
  struct Run;

  RoutineOf<bool> Work(std::shared_ptr<Run> run);

  int given_up_ = 0;  // how often
  bool fetching_ = false;
};

// Created by the first call; outlives all scenes.
Downloads& TheDownloads();

}  // namespace game
