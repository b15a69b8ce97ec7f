#pragma once
// The progress of loading the game.

#include "base/event.h"
#include "game/names.h"

namespace game {

// Counts the files and requests that are needed, and those that are done. The loading screens show it.
class LoadingProgress {
 public:
  // Fires after every change.
  base::Event<const LoadingProgress&> did_change;

  void Reset();
  void AddNeeded(int count);
  // `count` more files or requests are done. Does nothing once all of them are.
  void AddDone(int count);
  // The progress of the current file or request, in [0, 1).
  void SetPart(float part);

  int DoneCount() const { return done_; }
  int NeededCount() const { return needed_; }
  int LeftCount() const { return needed_ - done_; }
  // From 0 to 1, including the part of the current one.
  float Share() const;

 private:
  int needed_ = 0, done_ = 0;
  float part_ = 0;
};

}  // namespace game
