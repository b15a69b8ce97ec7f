#pragma once
// Pictures of what somebody saw before he found a fault.

#include <filesystem>

#include "engine/app/app.h"
#include "restless/journal.h"

namespace restless {

// Keeps in `last` the pictures of what stood there before the last deeds, and puts them aside with each fault
// that the journal counts. Without a folder it keeps none.
class Album {
 public:
  Album(engine::App& app, const Journal& journal, std::filesystem::path folder);

  // The next frame is one for the album. All others needn't be drawn.
  void Ask();
  // After each frame.
  void AddIfAsked();
  // After a fault: puts aside what is there.
  void KeepFault();

 private:
  engine::App& app_;
  const Journal& journal_;
  const std::filesystem::path folder_;
  size_t faults_;
  int number_ = 0;
};

}  // namespace restless
