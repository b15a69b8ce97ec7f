#pragma once
// Pictures taken before a fault.

#include <filesystem>

#include "engine/app/app.h"
#include "restless/journal.h"

namespace restless {

// Keeps pictures of the last actions in the folder `last`, and copies them for each fault in the journal.
// Without a folder it keeps none.
class Album {
 public:
  Album(engine::App& app, const Journal& journal, std::filesystem::path folder);

  // Takes a picture of the next frame. Other frames needn't be drawn.
  void Ask();
  // Call it after each frame.
  void AddIfAsked();
  // Call it after a fault: copies the current pictures.
  void KeepFault();

 private:
  engine::App& app_;
  const Journal& journal_;
  const std::filesystem::path folder_;
  size_t faults_;
  int number_ = 0;
};

}  // namespace restless
