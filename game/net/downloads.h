#pragma once
// Fetches art and sound from the asset server.

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// How much of the art and sound is wanted: what the first steps show is a small part of it.
enum class Extent { FirstSteps, WholeGame };

// One file after the other, with no frame between them. When one fails, the player is asked whether to try
// again.
class Downloads : public Component {
 public:
  struct File {
    std::string path;  // below the asset address, or a whole address with its query
    // Takes the bytes on a worker thread. False: they are not what was meant, or can't be kept. Then the file
    // is fetched again, three times before the player hears of it.
    std::function<bool(std::string bytes)> keep;
  };
  // Hears how many files are done, and how much of the next one, from 0 to 1. At most once a frame.
  using Progress = std::function<void(size_t done, float part)>;

  // Made at the first call; outlives all scenes.
  static Downloads* Inst();

  // True after the last file; false once the player has given up. The way back to the title is then begun
  // already, and calls that were waiting for their turn end the same way.
  Outcome Fetch(std::vector<File> files, Progress progress = {});

 private:
  struct Run;

  RoutineOf<bool> Work(std::shared_ptr<Run> run);

  int given_up_ = 0;  // how often
  bool fetching_ = false;
};

}  // namespace game
