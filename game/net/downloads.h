#pragma once
// Fetches art and sound from the asset server.

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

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
  // How many files are done, and how much of the next one, from 0 to 1. At most once a frame.
  using DidProgress = std::function<void(size_t done, float part)>;

  // Made at the first call; outlives all scenes.
  static Downloads* Inst();

  // `did_end` gets true after the last file, and false once the player has given up; the way back to the
  // title is then begun already, and calls that were waiting for their turn end the same way.
  void Fetch(std::vector<File> files, DidProgress did_progress, std::function<void(bool)> did_end);

 private:
  struct Run;

  Routine Work(std::shared_ptr<Run> run);

  int given_up_ = 0;  // how often
  bool fetching_ = false;
};

}  // namespace game
